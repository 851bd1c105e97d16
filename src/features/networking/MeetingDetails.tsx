/*
 * Finds a meeting by its id among the user's personal meetings or the sessions of the meeting tab,
 * and shows the view that fits. The header offers a rating when `useMeetingRating` returns a way
 * to give one. If the meeting is in neither place, the screen says so and closes itself.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {RateButton} from '@/features/agenda/components/RateButton';
import {selSessionById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PersonalMeetingDetails} from './components/PersonalMeetingDetails';
import {TableMeetingDetails} from './components/TableMeetingDetails';
import {startsAt} from './meetingDays';
import {useMeetingRating} from './useMeetingRating';

/** One of the user's meetings: between two people, or at a table. */
export function MeetingDetails() {
  const {id} = useRoute<ScreenRoute<'MeetingDetails'>>().params;
  const {goBack} = useRootNavigation();
  const hasFocus = useScreenFocus();
  const meeting = useAppSelector(state => state.appUser.meetings.find(each => each.id === id));
  const table = useAppSelector(state => selSessionById(state, {id, apptabid: EVENT_CONSTANTS.meetingTabId}));
  // A personal meeting goes before a table with the same id, here as in the choice of view at the
  // end.
  const shown = meeting ?? table;
  const hasBegun = shown !== undefined && startsAt(shown) < Date.now();
  const {rated, rate} = useMeetingRating({id, meeting, table, hasBegun});

  const {KMeetingDetails, kRateThisMeetingText} = LanguageText.dynamic;
  useHeader({
    text: KMeetingDetails,
    right: rate && <RateButton text={kRateThisMeetingText} isRated={rated} onPress={rate} />,
  });

  // Waits for the focus, since going back from beneath another screen would close that one
  // instead. If the meeting vanishes meanwhile, this turns true on return.
  const isGone = hasFocus && !shown;
  useEffect(() => {
    if (!isGone) return;
    SKToastMsg.showToast({title: LanguageText.dynamic.kNoDataFound, type: 'error'});
    goBack();
  }, [isGone, goBack]);

  if (meeting) return <PersonalMeetingDetails details={meeting} />;
  return table ? <TableMeetingDetails details={table} /> : null;
}
