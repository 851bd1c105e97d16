/** The characters that a PDF's built-in fonts hold, written for its strings. */
function pdfText(text: string): string {
  // Typographic dashes and quotes get plain ASCII forms first; otherwise the next step would turn
  // them into "?".
  const plain = text.replace(/[–—]/g, '-').replace(/[‘’]/g, "'").replace(/[“”]/g, '"');
  // Every character left fits one latin1 byte, which the byte counts below rely on. Parentheses
  // and backslashes are escaped because they delimit PDF strings.
  return plain.replace(/[^\x20-\xff]/g, '?').replace(/[\\()]/g, '\\$&');
}

/** A PDF of one A4 page: a title and lines of text. */
export function onePagePdf(title: string, lines: string[]): Uint8Array {
  // Lines are cut before pdfText escapes them, so no escape pair is split. With 15 points a line,
  // the 44th stands at 724 - 43 × 15 = 79, still on the page.
  const shown = lines.slice(0, 44).map(line => `(${pdfText(line.slice(0, 95))}) Tj T*`);
  const content = [
    `0.04 0.43 0.54 rg 0 812 595 30 re f`,
    `BT /F2 20 Tf 56 756 Td (${pdfText(title)}) Tj ET`,
    `0.1 0.15 0.2 rg BT /F1 11 Tf 15 TL 56 724 Td`,
    ...shown,
    `ET`,
  ].join('\n');
  const font = (name: string) => `<</Type/Font/Subtype/Type1/BaseFont/${name}/Encoding/WinAnsiEncoding>>`;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Resources<</Font<</F1 5 0 R/F2 6 0 R>>>>/Contents 4 0 R>>',
    `<</Length ${Buffer.byteLength(content, 'latin1')}>>stream\n${content}\nendstream`,
    font('Helvetica'),
    font('Helvetica-Bold'),
  ];
  let text = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    // The place is taken before the object is appended: the first is 9, the length of the header
    // line.
    const place = Buffer.byteLength(text, 'latin1');
    text += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return place;
  });
  // A cross-reference entry must be exactly 20 bytes, hence the padding and the space before the
  // line break.
  const table = places.map(place => `${String(place).padStart(10, '0')} 00000 n \n`).join('');
  const start = Buffer.byteLength(text, 'latin1');
  text += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${table}`;
  text += `trailer<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${start}\n%%EOF\n`;
  return Buffer.from(text, 'latin1');
}
