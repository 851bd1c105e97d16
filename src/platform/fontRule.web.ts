/**
 * Makes a font known to the page as a rule of a style sheet. Only such fonts come along when a part of the page is drawn
 * into a picture. The browser fetches the file when a text first needs it.
 */
export function addFontRule(family: string, address: string, unicodeRange = 'U+0-10FFFF'): void {
  const sheet = document.head.appendChild(document.createElement('style'));
  sheet.textContent = `@font-face {font-family: "${family}"; src: url("${address}"); unicode-range: ${unicodeRange}}`;
}
