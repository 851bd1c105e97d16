export interface AnnounceModule {
  /** Has screen readers say what the user would otherwise only see. */
  announce(text: string): void;
  /** Names the screen that shows, where the system doesn't do so by itself; an empty name is the app's. */
  nameScreen(name: string): void;
}
