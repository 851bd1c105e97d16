/** The one empty list: whoever compares it with the last one sees no change. */
export const none = Object.freeze([]) as unknown as never[];
