export interface DragClickModule {
  /** Call it when a drag begins: a mouse that lets go of what it dragged clicks on it as well. */
  ignoreClickOfDrag(): void;
}
