package com.morvella.printers;

import java.io.IOException;

/** An open connection to a printer. Every call may take its time. */
interface PrinterLine {
  void write(byte[] bytes) throws IOException;

  /** Gives what has come; nothing when the time is over. */
  byte[] read(int milliseconds) throws IOException;

  void close() throws IOException;
}
