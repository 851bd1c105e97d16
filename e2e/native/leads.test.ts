/*
 * Follows an exhibitor's work with leads, from the list to a corrected note or a recording, and
 * the scanner that reads codes. Both tests of a known lead start from openLead, which returns the
 * phone on that lead's page.
 */
import {type AndroidPhone, openAndroid} from './support/openAndroid';

async function openLead(name: string): Promise<AndroidPhone> {
  const phone = await openAndroid();
  await phone.signIn('erin');
  await phone.tap('kEventMenu');
  await phone.tap('KLeadRetrival');
  await phone.see('KLeadCaptured');
  await phone.tap('KLeadsText');
  // She is on the dashboard below as well, and the rows come after their count.
  await phone.see({text: /^\d+ Leads$/});
  // The count is there before the rows, so a tap without this pause could hit the name on the
  // dashboard below.
  await phone.rest();
  await phone.tap({text: name});
  await phone.see('KQualifyLeads');
  return phone;
}

it('corrects what was noted about a lead', async () => {
  const phone = await openLead('Ana Ferreira');
  await phone.tap({text: 'Warm'});
  await phone.tap('kDoneText');
  await phone.see('kUpdatedSuccessfully');
  await phone.see('kExportText');
});

it('records what was said to a lead', async () => {
  const phone = await openLead('Ana Ferreira');
  await phone.tap('kRecordAudio');
  await phone.tap('kRecordText');
  // Gives the recording a second and a half of content before it is saved.
  await phone.rest(1500);
  await phone.tap('kSaveAudio');
  await phone.see('kPlayAudio');
});

it('takes the whole of a contact code, not only the name that the reader shows', async () => {
  const phone = await openAndroid();
  await phone.signIn('erin');
  await phone.tap('kEventMenu');
  await phone.tap('KLeadRetrival');
  await phone.tap('kScanQRText');
  // FN holds the name and EMAIL the address. Finding the address in a view shows that the whole
  // code was read.
  await phone.scan('BEGIN:VCARD\nVERSION:3.0\nFN:Mia Stone\nEMAIL:mia@keel.test\nEND:VCARD', 'kLeadDetails');
  await phone.until('the address', ({views}) => views().some(({props}) => props.text === 'mia@keel.test'));
});

it('scans on when a second scanner has come and gone', async () => {
  const phone = await openAndroid();
  const scanNothing = async (text: string) => {
    await phone.scan(text, 'kQRCodeInvalid');
    // The message must vanish first, or the next scan would be satisfied by the old one.
    await phone.miss('kQRCodeInvalid');
  };
  await phone.signIn('ana');
  await phone.tap({text: 'Scan'});
  await scanNothing('first');
  phone.follow('harbour://demo/open/2417/session?id=2002');
  await phone.see({text: /spruce log/});
  await phone.tap('kScanQRText');
  await scanNothing('second');
  phone.back();
  await phone.see({text: /spruce log/});
  // The first step back left the second scanner, this one leaves the session. The first scanner
  // must then read again.
  phone.back();
  await scanNothing('third');
});
