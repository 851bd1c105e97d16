/*
 * Reads the access mode for one of two doors and builds the screen's header from it. Opening the
 * screen asks listeners to refresh the attendees, and a mode of 'none' leads back, also when the
 * mode only becomes that while the screen is open. The mode is returned so that the screen can fit
 * its content to it.
 */
import {useEffect} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type CheckinAccessMode} from '@/core/records/eventRecords';
import {SKIconType} from '@/core/theme/SKIconType';
import {selCheckinAccessMode} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {HeaderAction} from '@/ui/header/HeaderAction';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** What the staff may do at the event's door or at that of a session. Whoever may do nothing there is led away. */
export function useCheckinDoor(prefix: 'manageattendees' | 'sessioncheckins'): CheckinAccessMode {
  const {goBack, navigate} = useRootNavigation();
  const accessMode = useAppSelector(state => selCheckinAccessMode(state, {prefix}));
  useEffect(() => Events.trigger(EventNames.RefreshAttendees, true), []);
  useEffect(() => {
    if (accessMode === 'none') goBack();
  }, [accessMode, goBack]);

  const {kManageAttendees, kSessionScanning, kManageCheckIn, kManageCheckOut, kAnalytics} = LanguageText.dynamic;
  const isOfEvent = prefix === 'manageattendees';
  const all = isOfEvent ? kManageAttendees : kSessionScanning;
  // The header has a text for 'none' too, because this render still happens before the effect
  // above leads back. At the event's door only the mode 'all' gets the settings button, while the
  // session door keeps it in every mode but has no analytics.
  useHeader({
    text: {all, checkin: kManageCheckIn, checkout: kManageCheckOut, none: kManageCheckOut}[accessMode],
    right: isOfEvent && accessMode !== 'all' ? undefined : NavButtonType.Settings,
    secondRight: isOfEvent && (
      <HeaderAction
        icon={SKIconType.analytics}
        accessibilityLabel={kAnalytics}
        onPress={() => navigate('CheckinAnalytics')}
      />
    ),
    actions: {
      [NavButtonType.Settings]: () => {
        const type = isOfEvent ? 'attendee-checkin' : 'session-checkin';
        navigate('Common', {screen: 'AppSettings', params: {type}});
      },
    },
  });
  return accessMode;
}
