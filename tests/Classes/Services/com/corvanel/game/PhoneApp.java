package com.corvanel.game;

import java.net.URL;
import java.net.URLClassLoader;

// Loads the game's library and lets a call go each way. An exception fails the test.
public class PhoneApp {
    private static native boolean hasGame();
    private static native void buyPack();

    // On a phone the app's classes are not those of the system's class loader.
    public static void main(String[] arguments) throws Exception {
        URL[] classes = {PhoneApp.class.getProtectionDomain().getCodeSource().getLocation()};
        new URLClassLoader(classes, null).loadClass(PhoneApp.class.getName()).getMethod("run").invoke(null);
    }

    public static void run() {
        System.loadLibrary("game");
        System.loadLibrary("phone_app");
        expect(true, hasGame());
        buyPack();
        expect("purchaseItem pack\n", GameActivity.take());
        GameActivity.purchaseItemComplete(1, "pack");
        expect("sendTxt pack 1\n", GameActivity.take());
    }

    private static void expect(Object wanted, Object found) {
        if (!wanted.equals(found)) throw new AssertionError("wanted " + wanted + ", found " + found);
    }
}
