let stay = 0;
const endings: (() => void)[] = [];

/**
 * The number of the present stay in an event. It changes when the user begins to leave, so code that waits for a timer,
 * an animation or the device can tell afterwards whether its result still belongs to the event on screen.
 */
export function currentStay(): number {
  return stay;
}

export function isCurrentStay(noted: number): boolean {
  return noted === stay;
}

export function endStay(): void {
  stay += 1;
  endings.forEach(end => end());
}

/**
 * For what is kept outside the screens while somebody waits for an answer, such as the mark that a request runs: with
 * the stay that wait ends without a next line, which would have cleared it.
 */
export function onStayEnd(clear: () => void): void {
  endings.push(clear);
}

/** A set or map of what runs, emptied with the stay. */
export function ofStay<Marks extends {clear(): void}>(marks: Marks): Marks {
  onStayEnd(() => marks.clear());
  return marks;
}

/** What is put off, and then only done when the user has not left the event meanwhile. */
export function duringStay<Args extends unknown[]>(run: (...args: Args) => void): (...args: Args) => void {
  const noted = currentStay();
  return (...args) => {
    if (isCurrentStay(noted)) run(...args);
  };
}

/** The same result, unless the user has left the event before it is there: then nobody hears of it any more. */
export function inStay<Result>(work: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    work.then(duringStay(resolve), duringStay(reject));
  });
}

/** A timer that ends with the stay in the event. */
export function later(milliseconds: number, run: () => void): ReturnType<typeof setTimeout> {
  return setTimeout(duringStay(run), milliseconds);
}
