/** For fields into which one visitor types after the other: no name is corrected, and nobody is offered another's. */
export const strangersTyping = {
  autoComplete: 'off',
  autoCorrect: false,
  spellCheck: false,
  importantForAutofill: 'no',
} as const;
