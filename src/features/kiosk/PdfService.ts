import {type pdfScripts as scripts} from './pdfScripts';

type PdfScripts = Partial<typeof scripts>;

let texts: PdfScripts = {};

/** The scripts of the page that makes badges as PDF. They are taken into the memory by kiosks that need them. */
export const PdfService = {
  async loadPdfScripts(): Promise<PdfScripts> {
    const {pdfScripts} = await import('./pdfScripts');
    texts = pdfScripts;
    return texts;
  },
  /** What was loaded so far. */
  getPdfScripts: (): PdfScripts => texts,
};
