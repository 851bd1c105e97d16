/** A request that is answered with an error. Its message goes to the app, which shows or tests it. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status: 400 | 401 | 403 | 404 = 400,
  ) {
    super(message);
  }
}

export const notFound = () => new Refusal('not found', 404);
export const notAllowed = () => new Refusal('You are not allowed to do this.');
