/** JSON that cannot end the script in which it stands. */
export function scriptJson(value: unknown): string {
  const odd = /[<>&\u2028\u2029]/g;
  return JSON.stringify(value).replace(odd, sign => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);
}
