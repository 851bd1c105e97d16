/** Whether a text from the organisers is HTML. */
export const hasMarkup = (text: string) => /<\/?[a-z][^>]*>/i.test(text);
