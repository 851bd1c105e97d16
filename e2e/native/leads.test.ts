import {openAndroid} from './support/openAndroid';

it('corrects what was noted about a lead', async () => {
  const phone = await openAndroid();
  await phone.signIn('erin');
  await phone.tap('kEventMenu');
  await phone.tap('KLeadRetrival');
  await phone.see('KLeadCaptured');
  await phone.tap('KLeadsText');
  await phone.tap({text: 'Ana Ferreira'});
  await phone.see('KQualifyLeads');
  await phone.tap({text: 'Warm'});
  await phone.tap('kDoneText');
  await phone.see('kUpdatedSuccessfully');
  await phone.see('kExportText');
});
