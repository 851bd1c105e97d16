/**
 * Tells which answers still count: one that comes after that of a later request could bring back what has changed since.
 * Each request takes its turn when it is sent, and asks for it with the answer. Requests for other things don't compare.
 */
export function answerOrder(): (about?: unknown) => () => boolean {
  let sent = 0;
  const answered = new Map<unknown, number>();
  return about => {
    const turn = ++sent;
    return () => {
      if (turn < (answered.get(about) ?? 0)) return false;
      answered.set(about, turn);
      return true;
    };
  };
}
