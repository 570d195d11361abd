package com.corvanel.game;

// What the game asks of its activity. Writes down every call with its arguments.
public class GameActivity {
    private static final StringBuilder calls = new StringBuilder();
    private static boolean answer;
    private static String text;

    static native void gameExitComplete();
    static native void handleGiftComplete();
    static native void handleOfferComplete(int amount);
    static native void watchVideoComplete();
    static native void purchaseItemComplete(int result, String product);
    static native void notificationEnterGame(int id);

    // For the tests.
    public static void load(String library) { System.load(library); }
    public static void answer(boolean yes, String words) { answer = yes; text = words; }
    public static String take() {
        String all = calls.toString();
        calls.setLength(0);
        return all;
    }
    public static void report() {
        gameExitComplete();
        watchVideoComplete();
        purchaseItemComplete(2, "pack \uD83D\uDC57");
        notificationEnterGame(3);
        handleGiftComplete();
        handleOfferComplete(20);
    }
    public static void reportFromAnotherThread() throws InterruptedException {
        Thread thread = new Thread(GameActivity::report);
        thread.start();
        thread.join();
    }

    private static void note(String name, Object... arguments) {
        calls.append(name);
        for (Object argument : arguments) calls.append(' ').append(argument);
        calls.append('\n');
    }
    private static boolean ask(String name) { note(name); return answer; }

    public static void hideDeviceSystemUI() { note("hideDeviceSystemUI"); }
    public static void sendEmail(String picture) { note("sendEmail", picture); }
    public static void sendTxt(String words) { note("sendTxt", words); }
    public static void sendFile(String path) { note("sendFile", path); }
    public static String getSDCardPath(String file) { note("getSDCardPath", file); return text; }
    public static String getCaptureImgPath() { note("getCaptureImgPath"); return text; }
    public static void flushCameraEnviroment(String path) { note("flushCameraEnviroment", path); }
    public static boolean hasMore() { return ask("hasMore"); }
    public static void more() { note("more"); }
    public static void exitAD() { note("exitAD"); }
    public static void share() { note("share"); }
    public static void shareToFacebook() { note("shareToFacebook"); }
    public static void comment() { note("comment"); }
    public static boolean hasGift() { return ask("hasGift"); }
    public static void showGift() { note("showGift"); }
    public static void setOfferName(String name) { note("setOfferName", name); }
    public static void setOfferCurrency(float currency) { note("setOfferCurrency", currency); }
    public static boolean hasOffer() { return ask("hasOffer"); }
    public static void showOffer() { note("showOffer"); }
    public static void checkOfferReward() { note("checkOfferReward"); }
    public static boolean hasBannerAD() { return ask("hasBannerAD"); }
    public static void showBannerAD() { note("showBannerAD"); }
    public static void hideBannerAD() { note("hideBannerAD"); }
    public static boolean hasIconAD() { return ask("hasIconAD"); }
    public static void showIconAD(int x, int y, int width, int height) { note("showIconAD", x, y, width, height); }
    public static void hideIconAD() { note("hideIconAD"); }
    public static void showHomePageFullAD() { note("showHomePageFullAD"); }
    public static void showOtherFullAD() { note("showOtherFullAD"); }
    public static void showPopAdBegin() { note("showPopAdBegin"); }
    public static void showPopAdEnd() { note("showPopAdEnd"); }
    public static boolean canPlayVideo() { return ask("canPlayVideo"); }
    public static void playVideoAD() { note("playVideoAD"); }
    public static boolean isNativeWithPop() { return ask("isNativeWithPop"); }
    public static boolean isNativeLoaded() { return ask("isNativeLoaded"); }
    public static void showNativeAd(int x, int y, int width, int height) { note("showNativeAd", x, y, width, height); }
    public static void hideNativeAd() { note("hideNativeAd"); }
    public static void purchaseItem(String product) { note("purchaseItem", product); }
    public static void checkNotificationEnterGame() { note("checkNotificationEnterGame"); }
    public static void addNoticfy(int id, String title, String content, int delay, int type, int data,
                                  boolean elapsed, boolean wakeup) {
        note("addNoticfy", id, title, content, delay, type, data, elapsed, wakeup);
    }
    public static void cancelNoticfy(int id) { note("cancelNoticfy", id); }
    public static void censusLevelStart(String name) { note("censusLevelStart", name); }
    public static void censusLevelFinish(String name) { note("censusLevelFinish", name); }
    public static void censusLevelFaild(String name) { throw new IllegalStateException("no network"); }
    public static void censusEventTimes(String name) { note("censusEventTimes", name); }
    public static void censusEventTimes(String name, String key, String value) { note("censusEventTimes", name, key, value); }
    public static void censusEventValue(String name, String key, String value, int number) {
        note("censusEventValue", name, key, value, number);
    }
}
