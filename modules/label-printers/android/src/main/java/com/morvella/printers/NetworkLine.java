package com.morvella.printers;

import java.io.IOException;
import java.net.InetAddress;
import java.net.InetSocketAddress;
import java.net.Socket;
import java.net.SocketTimeoutException;
import java.util.Arrays;

/** A printer in the network. */
final class NetworkLine implements PrinterLine {
  private static final int MOST = 16384;

  /** Longest wait for a printer that takes a badge and says nothing. */
  private static final int REST = 5000;

  private final Socket socket;
  private boolean isUnread;

  private NetworkLine(Socket socket) {
    this.socket = socket;
  }

  static NetworkLine open(String address, int port, int milliseconds) throws IOException {
    InetSocketAddress printer = new InetSocketAddress(InetAddress.getByName(address), port);
    Socket socket = new Socket();
    try {
      socket.connect(printer, milliseconds);
    } catch (IOException error) {
      socket.close();
      throw error instanceof SocketTimeoutException ? new IOException("The printer does not answer") : error;
    }
    return new NetworkLine(socket);
  }

  @Override
  public void write(byte[] bytes) throws IOException {
    socket.getOutputStream().write(bytes);
    isUnread = true;
  }

  @Override
  public byte[] read(int milliseconds) throws IOException {
    isUnread = false;
    socket.setSoTimeout(milliseconds);
    byte[] buffer = new byte[MOST];
    try {
      int length = socket.getInputStream().read(buffer);
      if (length < 0) throw new IOException("The printer has ended the connection");
      return Arrays.copyOf(buffer, length);
    } catch (SocketTimeoutException error) {
      return new byte[0];
    }
  }

  /** Also ends a call that still waits for the printer. */
  @Override
  public void close() throws IOException {
    try {
      // Hanging up first could throw away what the printer has not read yet.
      if (isUnread) {
        socket.shutdownOutput();
        long end = System.nanoTime() + REST * 1_000_000L;
        while (System.nanoTime() < end) read(REST);
      }
    } catch (IOException error) {
      // The printer has hung up.
    } finally {
      socket.close();
    }
  }
}
