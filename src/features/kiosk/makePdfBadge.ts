import {parseRecord} from '@/core/common/parseJson';
import {badgeFile} from '@/platform/badgeFile';
import {files} from '@/platform/files';
import {runPage} from '@/platform/runPage';
import {store} from '@/state/store';
import {findKioskUser} from './findKioskUser';
import {PdfService} from './PdfService';
import {readFold} from './readFold';
import {type MakeBadge} from './useBadgeDesk';

/** A page that hasn't answered by then never will, and people are waiting. */
const LIMIT = 15_000;

/** Turns the PDF into pictures of this size in the printer's dots, one for each of the angles. */
async function drawPdf(pdf: string, size: {width: number; height: number}, angles: number[]): Promise<string[]> {
  const {pdfLibraryText} = await PdfService.loadPdfScripts();
  const page = `<!doctype html><script>${pdfLibraryText}
const post = text => (window.ReactNativeWebView || {postMessage: message => parent.postMessage(message, '*')}).postMessage(text);
const drawn = readPdf(${JSON.stringify(pdf)});
post(JSON.stringify(${JSON.stringify(angles)}.map(angle => {
  const {width, height} = ${JSON.stringify(size)};
  const isOnSide = angle % 180 !== 0;
  const canvas = document.createElement('canvas');
  canvas.width = isOnSide ? height : width;
  canvas.height = isOnSide ? width : height;
  const pen = canvas.getContext('2d');
  pen.translate(canvas.width / 2, canvas.height / 2);
  pen.rotate((angle * Math.PI) / 180);
  pen.drawImage(drawn, -width / 2, -height / 2, width, height);
  return canvas.toDataURL('image/png').split(',')[1];
})));</script>`;
  return JSON.parse(await runPage(page, LIMIT)) as string[];
}

/** Makes badges as PDF in a page out of sight, and from that the pictures for the printer. */
export const makePdfBadge: MakeBadge = async attendee => {
  await PdfService.loadPdfScripts();
  const page = await findKioskUser(attendee);
  if (!page) return 'kMissingTemplate';
  const message = parseRecord(await runPage(page.htmlContent, LIMIT));
  if (message.type !== 'pdfdata' || typeof message.value !== 'string') return 'kSomethingWentWrongMsg';
  await files.writeBase64(`${files.documentsPath}/badge.pdf`, message.value);
  const {hasTwoPages, twosided} = readFold();
  // Only the printers of one maker take badges that lie on their side.
  const {type, rotation} = store.getState().appSettings.printerSettings;
  const turn = type === 'brother' ? 0 : rotation;
  const height = Math.round(page.zebraPageHeight) * (twosided ? 2 : 1);
  const size = {width: Math.round(page.zebraPageWidth), height};
  const [front, back] = await drawPdf(message.value, size, hasTwoPages ? [0, 180] : [turn]);
  await files.writeBase64(badgeFile('front'), front);
  if (back) await files.writeBase64(badgeFile('back'), back);
  return page;
};
