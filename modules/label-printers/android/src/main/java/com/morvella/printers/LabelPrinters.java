package com.morvella.printers;

import android.bluetooth.BluetoothAdapter;
import android.bluetooth.BluetoothClass;
import android.bluetooth.BluetoothDevice;
import android.bluetooth.BluetoothManager;
import android.content.Context;
import android.hardware.usb.UsbDevice;
import android.hardware.usb.UsbManager;
import java.io.IOException;
import java.util.ArrayList;
import java.util.HashMap;
import java.util.List;
import java.util.Locale;
import java.util.Map;
import java.util.UUID;
import java.util.concurrent.ConcurrentHashMap;

/** The lines to label printers, and which of these need no network. No call may run on the main thread. */
final class LabelPrinters {
  private static final String CABLE = "usb:";

  private final Context context;
  private final UsbManager cables;
  private final Map<String, PrinterLine> lines = new ConcurrentHashMap<>();
  private volatile boolean hasEnded;

  LabelPrinters(Context context) {
    this.context = context;
    cables = (UsbManager) context.getSystemService(Context.USB_SERVICE);
  }

  /** Each with "id", "name" and "maker". Only paired printers are known by radio: nothing is searched for. */
  List<Map<String, String>> list() {
    List<Map<String, String>> found = new ArrayList<>();
    if (cables != null) {
      for (UsbDevice device : cables.getDeviceList().values()) {
        if (UsbLine.printerIn(device) == null) continue;
        add(found, CABLE + device.getDeviceName(), device.getProductName(), makerOf(device.getVendorId()));
      }
    }
    BluetoothAdapter radio = radio();
    if (radio == null) return found;
    try {
      for (BluetoothDevice device : radio.getBondedDevices()) {
        add(found, device.getAddress(), device.getName(), makerOf(device));
      }
    } catch (SecurityException error) {
      // Without the user's permission there are only printers on the cable.
    }
    return found;
  }

  void open(String id) throws IOException {
    close(id);
    keep(id, id.startsWith(CABLE) ? openCable(id) : openRadio(id));
  }

  /** Gives each connection an id of its own: a question must not cut off the badge that the printer is taking. */
  String connect(String address, int port, int milliseconds) throws IOException {
    String id = UUID.randomUUID().toString();
    keep(id, NetworkLine.open(address, port, milliseconds));
    return id;
  }

  void write(String id, byte[] bytes) throws IOException {
    line(id).write(bytes);
  }

  byte[] read(String id, int milliseconds) throws IOException {
    return line(id).read(milliseconds);
  }

  void close(String id) throws IOException {
    PrinterLine line = lines.remove(id);
    if (line != null) line.close();
  }

  /** For the end of the app's script, which then closes nothing any more. */
  void closeAll() {
    hasEnded = true;
    for (String id : lines.keySet()) {
      try {
        close(id);
      } catch (IOException error) {
        // The others have to be closed all the same.
      }
    }
  }

  private void keep(String id, PrinterLine line) throws IOException {
    lines.put(id, line);
    // The end can come while a line is being opened.
    if (hasEnded) close(id);
  }

  private PrinterLine line(String id) throws IOException {
    PrinterLine line = lines.get(id);
    if (line == null) throw new IOException("The printer is not connected");
    return line;
  }

  private PrinterLine openCable(String id) throws IOException {
    UsbDevice device = cables == null ? null : cables.getDeviceList().get(id.substring(CABLE.length()));
    if (device == null) throw new IOException("The printer is no longer connected by USB");
    if (!cables.hasPermission(device) && !CablePermission.ask(context, cables, device)) {
      throw new IOException("The app may not use the printer: allow it when you are asked");
    }
    return UsbLine.open(cables, device);
  }

  private PrinterLine openRadio(String id) throws IOException {
    BluetoothAdapter radio = radio();
    if (radio == null || !radio.isEnabled()) throw new IOException("Bluetooth is switched off");
    try {
      return RadioLine.open(radio.getRemoteDevice(id.toUpperCase(Locale.ROOT)));
    } catch (SecurityException error) {
      throw new IOException("The app may not use Bluetooth: allow it in the system's settings");
    }
  }

  private BluetoothAdapter radio() {
    BluetoothManager manager = (BluetoothManager) context.getSystemService(Context.BLUETOOTH_SERVICE);
    return manager == null ? null : manager.getAdapter();
  }

  private static void add(List<Map<String, String>> found, String id, String name, String maker) {
    if (maker == null) return;
    Map<String, String> printer = new HashMap<>();
    printer.put("id", id);
    printer.put("name", name == null ? maker : name);
    printer.put("maker", maker);
    found.add(printer);
  }

  private static String makerOf(int vendor) {
    if (vendor == 0x04F9) return "brother";
    return vendor == 0x0A5F ? "zebra" : null;
  }

  /** By radio one maker's printers bear the names of their models, the other's any name, such as a serial number. */
  private static String makerOf(BluetoothDevice device) {
    String name = device.getName();
    if (name != null && name.matches("(QL|PT|TD|RJ|PJ)-.*")) return "brother";
    BluetoothClass kind = device.getBluetoothClass();
    boolean isPrinter = kind != null && kind.getMajorDeviceClass() == BluetoothClass.Device.Major.IMAGING;
    return isPrinter ? "zebra" : null;
  }
}
