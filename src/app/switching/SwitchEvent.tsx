/** Leads to the user's other events and to the tools of organisers. */
export function SwitchEvent() {
  return null;
}
