import {useRoute} from '@react-navigation/native';
import {useEffect, useEffectEvent, useLayoutEffect} from 'react';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {RateButton} from '@/features/agenda/components/RateButton';
import {selSessionById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PersonalMeetingDetails} from './components/PersonalMeetingDetails';
import {TableMeetingDetails} from './components/TableMeetingDetails';
import {startsAt} from './meetingDays';
import {useMeetingRating} from './useMeetingRating';

/** One of the user's meetings: between two people, or at a table. */
export function MeetingDetails() {
  const {id} = useRoute<ScreenRoute<'MeetingDetails'>>().params;
  const {goBack, setHeader} = useRootNavigation();
  const hasFocus = useScreenFocus();
  const meeting = useAppSelector(state => state.appUser.meetings.find(each => each.id === id));
  const table = useAppSelector(state => selSessionById(state, {id, apptabid: EVENT_CONSTANTS.meetingTabId}));
  const shown = meeting ?? table;
  const hasBegun = shown !== undefined && startsAt(shown) < Date.now();
  const {rated, rate} = useMeetingRating({id, meeting, table, hasBegun});

  const pressRate = useEffectEvent(() => rate?.());
  const canRate = rate !== undefined;
  useLayoutEffect(() => {
    const {KMeetingDetails, kRateThisMeetingText} = LanguageText.dynamic;
    const button = () => <RateButton text={kRateThisMeetingText} isRated={rated} onPress={() => pressRate()} />;
    setHeader(
      navBarWithProps({
        text: KMeetingDetails,
        right: canRate ? NavButtonType.Custom : NavButtonType.None,
        customButton: canRate ? button : undefined,
      }),
    );
  }, [canRate, rated, setHeader]);

  const isGone = hasFocus && !shown;
  useEffect(() => {
    if (!isGone) return;
    SKToastMsg.showToast({title: LanguageText.dynamic.kNoDataFound, type: 'error'});
    goBack();
  }, [isGone, goBack]);

  if (meeting) return <PersonalMeetingDetails details={meeting} />;
  return table ? <TableMeetingDetails details={table} /> : null;
}
