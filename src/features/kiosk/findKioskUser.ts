import {APP_CONFIGS, SERVER_URLS} from '@/core/constants/appConstants';
import {type BadgePageSize} from '@/core/records/badgeRecords';
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {type KioskUser} from '@/core/records/kioskRecords';
import {files} from '@/platform/files';
import {badgePageSize, fontOf, layersOf} from './badgeDesign';
import {badgeSource} from './badgeSource';
import {badgeUser} from './badgeUser';
import {PdfService} from './PdfService';
import {fetchForBadge} from './portraitOf';
import {readFold} from './readFold';

type KioskPdfPageRecord = BadgePageSize & {htmlContent: string};

/** Each font as base64 text. One that isn't there is left out, and the next best takes its place. */
async function readFonts(layers: DesignerElementRecord[]): Promise<Record<string, string>> {
  const names = new Map(layers.flatMap(layer => fontOf(layer) ?? []).map(({name, file}) => [name, file]));
  const read = [...names].map(async ([name, file]): Promise<[string, string][]> => {
    const path = `${APP_CONFIGS.mainPath}${file}.txt`;
    return (await files.exists(path)) ? [[name, await files.readText(path)]] : [];
  });
  return Object.fromEntries((await Promise.all(read)).flat());
}

/** The picture itself: a page out of sight gets none from the file server. */
async function readPortrait(path: string | null | undefined): Promise<string> {
  if (!path) return '';
  const asText = async (address: string) => `data:image/png;base64,${await files.readBase64(address)}`;
  if (path.startsWith('file://')) return asText(path);
  const file = await fetchForBadge(path);
  return file ? asText(file.uri) : SERVER_URLS.file + path;
}

/** Half a character, as a cut text can end with, has no form in an address. */
const uri = (text: string) =>
  encodeURI(text.replace(/[\uD800-\uDBFF](?![\uDC00-\uDFFF])|(?<![\uD800-\uDBFF])[\uDC00-\uDFFF]/g, ''));

/** Neither a name nor a font can end the text or the script that it stands in. */
const literal = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c');

const script = (text = '') => `<script>${text.replaceAll('</script', '<\\/script')}</script>`;

/** The page that makes the attendee's badge as PDF and posts it; nothing without a design for it. */
export async function findKioskUser(row: KioskUser): Promise<KioskPdfPageRecord | undefined> {
  const source = badgeSource(row);
  if (!source) return undefined;
  const {twosided, twosidedreverse, samepage, Y, dpi} = readFold();
  const {record, template, badgeTemplate} = source;
  const user = {...(await badgeUser(record, ' ')), userimage: await readPortrait(record.profileurl)};
  const values = [
    uri(JSON.stringify([user])),
    uri(JSON.stringify(badgeTemplate)),
    uri(template),
    uri(record.responses ?? ''),
    JSON.stringify(await readFonts(layersOf(template))),
    ...[twosided, twosidedreverse, samepage].map(flag => (flag ? '1' : '0')),
    // Both sides have the same offset.
    `${Y}`,
    `${Y}`,
  ];
  const {pdfLibraryText, dateLibraryText, printHelperText, badgeGeneratorText, qrLibraryText} =
    PdfService.getPdfScripts();
  const start = `document.addEventListener('DOMContentLoaded', () => badgeGenerate(${values.map(literal).join()}));`;
  const htmlContent =
    `<!doctype html><html><head>${[pdfLibraryText, dateLibraryText, printHelperText, qrLibraryText].map(script).join('')}</head>` +
    `<body>${script(`${badgeGeneratorText}\n${start}`)}<div id="qrcode" style="display:none"></div></body></html>`;
  return {htmlContent, ...badgePageSize(badgeTemplate, dpi)};
}
