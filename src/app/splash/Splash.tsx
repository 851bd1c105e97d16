/** Shows while the app or an event starts. */
export function Splash() {
  return null;
}
