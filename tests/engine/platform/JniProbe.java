// What the tests of the Java calls call.
public class JniProbe {
    static String last = "";

    static native void called(int number);

    public static void keep(String text, int number, float share, boolean flag) {
        last = text + "|" + number + "|" + share + "|" + flag;
    }

    public static String last() {
        return last;
    }

    public static String nothing() {
        return null;
    }

    public static boolean isLong(String text) {
        return text.codePointCount(0, text.length()) > 3;
    }

    public static String fails() {
        throw new IllegalStateException("no \u20ac");
    }

    public static void callFromAnotherThread() throws InterruptedException {
        Thread thread = new Thread(() -> called(7));
        thread.start();
        thread.join();
    }
}
