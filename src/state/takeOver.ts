/** What the event's set-up brings for a slice, whose fields a table names by the members of that answer. */
export type SetUpPart<State, Fields extends Readonly<Record<string, keyof State>>> = {
  -readonly [Name in keyof Fields]?: State[Fields[Name]] | null;
};

/** Takes over what the answer has. What comes empty is as at the beginning again. */
export function takeOver<State extends object>(
  state: State,
  answer: object,
  fields: Readonly<Record<string, keyof State>>,
  initial: State,
): void {
  for (const [name, field] of Object.entries(fields)) {
    if (name in answer) state[field] = (answer as Record<string, State[keyof State]>)[name] || initial[field];
  }
}
