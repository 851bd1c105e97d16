package com.morvella.printers;

import android.app.PendingIntent;
import android.content.BroadcastReceiver;
import android.content.Context;
import android.content.Intent;
import android.content.IntentFilter;
import android.hardware.usb.UsbDevice;
import android.hardware.usb.UsbManager;
import android.os.Build;
import java.util.concurrent.CountDownLatch;
import java.util.concurrent.TimeUnit;

/** The system's question whether the app may use a printer on the cable. */
final class CablePermission {
  private static final int LONGEST = 30;

  /** Waits for the user's answer. */
  static boolean ask(Context context, UsbManager manager, UsbDevice device) {
    String action = context.getPackageName() + ".PRINTER";
    CountDownLatch answered = new CountDownLatch(1);
    BroadcastReceiver receiver =
        new BroadcastReceiver() {
          @Override
          public void onReceive(Context receiving, Intent intent) {
            answered.countDown();
          }
        };
    IntentFilter filter = new IntentFilter(action);
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) {
      context.registerReceiver(receiver, filter, Context.RECEIVER_NOT_EXPORTED);
    } else {
      context.registerReceiver(receiver, filter);
    }
    try {
      // The system writes its answer into the intent, which has to name the app for that.
      Intent answer = new Intent(action).setPackage(context.getPackageName());
      int flags = Build.VERSION.SDK_INT >= Build.VERSION_CODES.S ? PendingIntent.FLAG_MUTABLE : 0;
      manager.requestPermission(device, PendingIntent.getBroadcast(context, 0, answer, flags));
      answered.await(LONGEST, TimeUnit.SECONDS);
    } catch (InterruptedException error) {
      Thread.currentThread().interrupt();
    } finally {
      context.unregisterReceiver(receiver);
    }
    return manager.hasPermission(device);
  }

  private CablePermission() {}
}
