/** Finds the event that the user came for. */
export function OnBoarding() {
  return null;
}
