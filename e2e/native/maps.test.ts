/*
 * Finds an exhibitor through the search of a floor plan and shows its booth there.
 */
import {openAndroid} from './support/openAndroid';

it('shows a floor plan, and who stands where', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap({text: 'Maps'});
  // The dashboard, which leaves now, has them too.
  await phone.miss({text: 'Harbour Makers Forum'});
  await phone.tap({text: 'Hall A'});
  await phone.tap('kSearchText');
  await phone.tap({text: 'Tarline Ropes'});
  // Leads from the exhibitor back to the plan, where the booth's details must open.
  await phone.tap('kViewOnMap');
  await phone.see({text: /^Booth Size/});
});
