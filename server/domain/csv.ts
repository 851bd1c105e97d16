/** Rows as a CSV file. A cell that a spreadsheet would take for a formula is marked as text. */
export function csv(rows: string[][]): string {
  const cell = (text: string) => `"${text.replace(/^[=+\-@\t\r]/, "'$&").replaceAll('"', '""')}"`;
  return `\ufeff${rows.map(row => row.map(cell).join(',')).join('\r\n')}\r\n`;
}
