/** The milliseconds that something takes in the app, and those of the least that would do: its floor. */
export type Comparison = Record<'app' | 'floor', () => Promise<number>>;
