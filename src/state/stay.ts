let stay = 0;

/**
 * The number of the present stay in an event. It changes when the user begins to leave, so code that waits for
 * a reply, a timer or an animation can tell afterwards whether its result still belongs to the event on screen.
 */
export function currentStay(): number {
  return stay;
}

export function isCurrentStay(noted: number): boolean {
  return noted === stay;
}

export function endStay(): void {
  stay += 1;
}

/** What is put off, and then only done when the user has not left the event meanwhile. */
export function duringStay(run: () => void): () => void {
  const noted = currentStay();
  return () => {
    if (isCurrentStay(noted)) run();
  };
}

/** A timer that ends with the stay in the event. */
export function later(milliseconds: number, run: () => void): ReturnType<typeof setTimeout> {
  return setTimeout(duringStay(run), milliseconds);
}
