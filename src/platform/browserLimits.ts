/** What the browser build can't do, although the app on the phone can. */
export const browserLimits: string[] = [];
