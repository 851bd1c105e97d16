package com.morvella.printers;

import android.bluetooth.BluetoothDevice;
import android.bluetooth.BluetoothSocket;
import java.io.IOException;
import java.io.InputStream;
import java.util.Arrays;
import java.util.UUID;

/** A printer that was paired by Bluetooth. */
final class RadioLine implements PrinterLine {
  private static final UUID SERIAL_PORT = UUID.fromString("00001101-0000-1000-8000-00805F9B34FB");

  /** What was written can still be on its way. */
  private static final int REST = 1000;

  private static final int PAUSE = 20;

  private final BluetoothSocket socket;
  private boolean hasAnswered = true;

  private RadioLine(BluetoothSocket socket) {
    this.socket = socket;
  }

  static RadioLine open(BluetoothDevice device) throws IOException {
    BluetoothSocket socket = device.createRfcommSocketToServiceRecord(SERIAL_PORT);
    try {
      socket.connect();
    } catch (IOException error) {
      socket.close();
      throw error;
    }
    return new RadioLine(socket);
  }

  @Override
  public void write(byte[] bytes) throws IOException {
    hasAnswered = false;
    socket.getOutputStream().write(bytes);
    socket.getOutputStream().flush();
  }

  @Override
  public byte[] read(int milliseconds) throws IOException {
    InputStream input = socket.getInputStream();
    long end = System.nanoTime() + milliseconds * 1_000_000L;
    // Reading itself would wait for ever.
    while (input.available() == 0) {
      if (System.nanoTime() >= end) return new byte[0];
      sleep(PAUSE);
    }
    byte[] buffer = new byte[input.available()];
    int length = input.read(buffer);
    if (length < 0) throw new IOException("The printer has ended the connection");
    hasAnswered = true;
    return Arrays.copyOf(buffer, length);
  }

  @Override
  public void close() throws IOException {
    if (!hasAnswered) sleep(REST);
    socket.close();
  }

  private static void sleep(int milliseconds) {
    try {
      Thread.sleep(milliseconds);
    } catch (InterruptedException error) {
      Thread.currentThread().interrupt();
    }
  }
}
