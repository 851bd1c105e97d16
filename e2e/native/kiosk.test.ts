/*
 * Sets up a kiosk against a simulated label printer and prints a badge there, first without labels
 * and then with them. The printer starts before each test, because its port is typed into the
 * settings.
 */
import {type TextKey} from '@/core/language/LanguageText';
import {startPrinter, zebra} from '@/platform/printers/testing/simulatedPrinter';
import {openAndroid} from './support/openAndroid';

let printer: Awaited<ReturnType<typeof startPrinter<string[]>>>;

beforeEach(async () => {
  printer = await startPrinter(zebra);
});
afterEach(() => printer.stop());

it('prints a badge in the size of its label, once the printer has some', async () => {
  const phone = await openAndroid();
  const write = async (field: TextKey, text: string) => {
    const view = await phone.see(field);
    // The comma expression types the text and then yields true, so the wait ends after one round
    // and the text is not typed again.
    await phone.until('the phone', ({type}) => (type(view, text), true));
  };
  await phone.signIn('omar');
  await phone.tap('kEventMenu');
  await phone.tap('kManageText');
  await phone.tap('kKioskModeText');
  // Pictures can come later.
  await phone.tap('kSkip');
  await phone.tap('kScanAQR');

  await phone.tap('kSettings');
  await phone.tap('kSelectPrinter');
  await phone.tap({text: 'Zebra'});
  await write('kSetIPAddressText', '127.0.0.1');
  await write('kPortText', `${printer.port}`);
  await phone.tap('kGoBack');
  await phone.miss('kConnectViaUSB');

  const print = async () => {
    await write('kSearchByName', 'Ana');
    await phone.tap({text: 'a*****@***.test'});
    await phone.tap('kPrintBadge');
  };
  printer.behave({labels: 0});
  await print();
  await phone.see({text: 'The printer has no labels left'});
  // With labels back, the same steps must succeed. The failed attempt may not be printed late: one
  // badge is expected in all.
  printer.behave({});
  await print();
  await phone.see('kPrintanother');
  // 10 by 7 centimetres.
  expect(printer.printed.map(rows => [rows[0].length, rows.length])).toEqual([[799, 559]]);
  expect(printer.errors).toEqual([]);
});
