export interface SystemToastModule {
  /** A short text at the bottom of the screen, drawn by the system. */
  showSystemToast(text: string): void;
}
