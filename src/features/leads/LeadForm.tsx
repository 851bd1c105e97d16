/*
 * Opens the qualification form for a person whose code was scanned, from a queued lead if there is
 * a token and otherwise from a scan in the store. With neither the token nor both scan and form
 * definition, it goes back and has the person's profile opened instead. If the attendee is not
 * known yet, it asks for a refresh and shows a spinner until the profile arrives or the first
 * period has passed.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {View} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {findRow} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selScannedEntry} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {Form} from './components/Form';
import {useLeadAnswers} from './useLeadAnswers';

/**
 * In milliseconds: both the pause between two requests for the attendees and the longest time the
 * spinner holds back the form.
 */
const ASK_EVERY = 3000;

/** Qualifies a person whose code was scanned. */
export function LeadForm() {
  const {appuserid, token, id, code, leadAddMsg = true} = useRoute<ScreenRoute<'LeadForm'>>().params;
  const {goBack} = useRootNavigation();
  const attendee = useAppSelector(selAttendeeById(appuserid));
  const scan = useAppSelector(state => {
    if (token) return undefined;
    // The scan named by the route comes first; only if it is not in the list does the entry for
    // the person serve.
    return state.appUser.scanData.scans.find(each => each.id === id) ?? selScannedEntry(appuserid)(state);
  });
  const definition = useAppSelector(state => state.appUser.volunteerLeadForm);
  // Read once on opening, so the queue's later changes do not disturb a form that is being filled
  // in.
  const [queued] = useState(() => (token ? findRow(OfflineLeadModel, token) : undefined));
  const {form, opened, turn, answer, send} = useLeadAnswers(
    token ? queued?.leadform : scan?.response_lead,
    !token,
    token ?? `scan ${scan?.id}`,
  );
  // Fixed at the first render, so a scan that vanishes later does not throw the user out of the
  // form.
  const [canQualify] = useState(() => Boolean(token || (definition && scan)));
  const isUnknown = canQualify && !token && !attendee;
  // The directory may never have this person, who is standing there: the form then opens without the profile.
  const [isLate, setLate] = useState(false);

  useEffect(() => {
    if (canQualify) return;
    // Going back comes before the event, so that it closes this screen and not one that a listener
    // may open.
    goBack();
    Events.trigger(EventNames.OpenUserProfile, {userid: appuserid, skipNetworking: true});
  }, [appuserid, canQualify, goBack]);
  // Asks at 0, 3 and 6 seconds and so on. The spinner ends at 3, but the asking goes on behind the
  // open form until the attendee is there or the screen closes.
  useEffect(() => {
    if (!isUnknown) return undefined;
    const ask = () => Events.trigger(EventNames.RefreshAttendees);
    ask();
    const timer = setInterval(() => {
      setLate(true);
      ask();
    }, ASK_EVERY);
    // Runs as soon as isUnknown turns false, which stops the asking once the profile has arrived.
    return () => clearInterval(timer);
  }, [isUnknown]);

  if (!canQualify) return null;
  if (isUnknown && !isLate) {
    return (
      <View style={[CommonStyles.flexOne, CommonStyles.flexCenter, {gap: SKMargin.m12}, BackgroundColor()]}>
        <Spinner size={48} />
        <SKTextLabel text={LanguageText.dynamic.kFetchingLeadInfo} />
      </View>
    );
  }
  // A new turn remounts the form. Until the attendee is known, user is undefined; afterwards an
  // email kept with the scan goes before the one in the profile.
  return (
    <Form
      key={turn}
      form={form}
      opened={opened}
      onAnswer={answer}
      onSend={send}
      // Somebody can have removed the scan meanwhile.
      id={scan?.id ?? id}
      user={attendee && {...attendee, email: scan?.email || attendee.email}}
      showAddMsg={leadAddMsg}
      usernote={scan?.note}
      businesscard={queued?.photo ?? scan?.businesscard}
      token={token ?? code}
    />
  );
}
