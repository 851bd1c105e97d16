package com.morvella.printers;

import android.hardware.usb.UsbConstants;
import android.hardware.usb.UsbDevice;
import android.hardware.usb.UsbDeviceConnection;
import android.hardware.usb.UsbEndpoint;
import android.hardware.usb.UsbInterface;
import android.hardware.usb.UsbManager;
import java.io.IOException;
import java.util.Arrays;

/** A printer on the cable. */
final class UsbLine implements PrinterLine {
  /** Android sends no more in one go. */
  private static final int MOST = 16384;

  /** A printer without labels takes no data until it has some. */
  private static final int SENDING = 10000;

  private final UsbDeviceConnection connection;
  private final UsbInterface printer;
  private final UsbEndpoint out;
  private final UsbEndpoint in;

  private UsbLine(UsbDeviceConnection connection, UsbInterface printer, UsbEndpoint out, UsbEndpoint in) {
    this.connection = connection;
    this.printer = printer;
    this.out = out;
    this.in = in;
  }

  static UsbInterface printerIn(UsbDevice device) {
    for (int index = 0; index < device.getInterfaceCount(); index++) {
      UsbInterface candidate = device.getInterface(index);
      if (candidate.getInterfaceClass() == UsbConstants.USB_CLASS_PRINTER) return candidate;
    }
    return null;
  }

  static UsbLine open(UsbManager manager, UsbDevice device) throws IOException {
    UsbInterface printer = printerIn(device);
    UsbEndpoint out = endpoint(printer, UsbConstants.USB_DIR_OUT);
    if (out == null) throw new IOException("The printer takes no data by USB");
    UsbDeviceConnection connection = manager.openDevice(device);
    if (connection == null) throw new IOException("The printer can't be opened");
    if (!connection.claimInterface(printer, true)) {
      connection.close();
      throw new IOException("Another app uses the printer");
    }
    return new UsbLine(connection, printer, out, endpoint(printer, UsbConstants.USB_DIR_IN));
  }

  private static UsbEndpoint endpoint(UsbInterface printer, int direction) {
    for (int index = 0; printer != null && index < printer.getEndpointCount(); index++) {
      UsbEndpoint candidate = printer.getEndpoint(index);
      boolean isBulk = candidate.getType() == UsbConstants.USB_ENDPOINT_XFER_BULK;
      if (isBulk && candidate.getDirection() == direction) return candidate;
    }
    return null;
  }

  @Override
  public void write(byte[] bytes) throws IOException {
    for (int sent = 0; sent < bytes.length; ) {
      int length = Math.min(MOST, bytes.length - sent);
      int taken = connection.bulkTransfer(out, bytes, sent, length, SENDING);
      // A printer that takes nothing again and again would keep the badge for ever.
      if (taken <= 0) throw new IOException("The printer takes no data");
      sent += taken;
    }
  }

  @Override
  public byte[] read(int milliseconds) {
    if (in == null) return new byte[0];
    byte[] buffer = new byte[MOST];
    int length = connection.bulkTransfer(in, buffer, 0, MOST, milliseconds);
    return Arrays.copyOf(buffer, Math.max(0, length));
  }

  @Override
  public void close() {
    connection.releaseInterface(printer);
    connection.close();
  }
}
