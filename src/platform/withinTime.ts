/** Ends the wait for something that has stopped in the middle, such as a printer: everybody behind would wait for it too. */
export function withinTime<Answer>(milliseconds: number, answer: Promise<Answer>, message: string): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(message)), milliseconds);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
