/** Label printers take their data on this port unless they are set up otherwise. */
export const PRINTER_PORT = 9100;
