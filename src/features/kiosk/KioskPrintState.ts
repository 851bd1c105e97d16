/** What the desk is busy with. While a badge is being made, it still scans. */
export enum KioskPrintState {
  Scanning,
  Preview,
  Printing,
  Printed,
}
