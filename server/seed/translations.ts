/** Texts of the app in the event's languages, laid over the English ones. */
export const translations: Record<string, Record<string, string>> = {fr: {}, ar: {}};
