/** What the toolkit's own picture calls the ways of filling a box. */
export const resizeModes = {cover: 'cover', contain: 'contain', fill: 'stretch', none: 'center'} as const;
