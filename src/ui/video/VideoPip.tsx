/** The floating player, above every screen while there is something for it to play. */
export function VideoPip() {
  return null;
}
