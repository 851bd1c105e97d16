/*
 * Lets booth staff fill in the qualification form for an external lead, which is either queued on
 * the device under a token or known to the store by its leadid. useLeadAnswers supplies the form
 * and takes each answer, and LeadSheet hands the finished answers to save. From there they go into
 * the offline queue or to the server, and the screen closes once that has worked.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {findRow} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selExternalScannedEntry} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {keepLeadAnswers} from '@/state/operations/leadQueue';
import {showNoAnswer} from '@/state/operations/showError';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {ContactDetails} from './components/ContactDetails';
import {LeadSheet} from './components/LeadSheet';
import {leadInfoOf} from './leadInfo';
import {toast} from './toast';
import {updateExternalLeadForm} from './updateLeadForm';
import {useLeadAnswers} from './useLeadAnswers';

/** Qualifies a lead from a card, or one that was typed in. */
export function ExternalLeadForm() {
  const {leadid, token} = useRoute<ScreenRoute<'ExternalLeadForm'>>().params;
  const {navigate, goBack} = useRootNavigation();
  const lead = useAppSelector(selExternalScannedEntry(leadid));
  const definition = useAppSelector(state => state.appUser.volunteerLeadForm);
  // Read once when the screen opens, so later writes to the queue do not replace what the form
  // started from.
  const [queued] = useState(() => (token ? findRow(OfflineLeadModel, token) : undefined));
  // The third argument tells the kinds apart: a queued lead goes by its token, a stored one by a
  // text such as "card 12".
  const {form, opened, turn, answer, send} = useLeadAnswers(
    token ? queued?.leadform : lead?.response_lead,
    !token,
    token ?? `card ${leadid}`,
  );
  // Decided once, so a form that is open does not close if the definition or the lead leaves the
  // store. A queued lead needs neither.
  const [canQualify] = useState(() => Boolean(token || (definition && lead)));
  useEffect(() => {
    if (!canQualify) goBack();
  }, [canQualify, goBack]);

  // Only leads without a token get the pencil, so the edit screen opens with a leadid.
  const edit = () => navigate('EditExternalLead', {leadinfo: lead ? leadInfoOf(lead) : {}, leadid});
  useHeader({
    text: LanguageText.dynamic.KScanResultText,
    right: !token && NavButtonType.EditPencil,
    actions: {[NavButtonType.EditPencil]: edit},
  });

  const save = async (answers: string | undefined) => {
    // A queued lead is only written to the device. Otherwise, no answers count as saved without a
    // request, and real answers are sent together with opened.
    const isSaved = token
      ? keepLeadAnswers(token, {leadform: answers})
      : !answers || (await send(answers, () => updateExternalLeadForm(answers, leadid, opened)));
    // Undefined and null leave the form open without a word; any other falsy result, such as
    // false, shows the message below.
    if (isSaved === undefined || isSaved === null) return;
    if (!isSaved) return showNoAnswer();
    if (token) toast('kOfflineLeadSuccess', 'success');
    goBack();
  };

  // The effect that goes back runs only after this render, so there is one render with nothing to
  // show.
  if (!canQualify) return null;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <LeadSheet
        key={turn}
        form={form}
        onAnswer={answer}
        head={lead && <ContactDetails info={leadInfoOf(lead)} />}
        businesscard={lead?.businesscard}
        onDone={save}
      />
    </View>
  );
}
