/** Signs a registered attendee into one event. */
export function Signin() {
  return null;
}
