/*
 * Runs the attendee check-in screen from two inputs: the access mode and the check-in type in the
 * settings. Effects leave the screen when there is no access, keep the fast check-in flag in the
 * store up to date and set the header. The scan handler reads that flag back to decide whether a
 * code opens the attendee's sheet or is sent at once as a check-in or check-out.
 */
import {useCallback, useEffect, useLayoutEffect} from 'react';

import {dayjs} from '@/core/common/dayjs';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selCheckinAccessMode} from '@/state/appEvent/appEventSelectors';
import {setSettingsAttendeeCheckin} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchUserCheckinDeatilsByQR, updateUserCheckinDate} from '@/state/operations/checkinOperations';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useCodeGate} from '@/ui/scanner/useCodeGate';
import {showCheckinPopup} from './showCheckinPopup';

/** Without a network nobody is let in by code alone, and the staff must know why. */
function tellUnanswered(): void {
  const {kInstantCheckinFailed, kNoInternet} = LanguageText.dynamic;
  // The second line appears only while offline; any other failure shows the title alone.
  const subtitle = NetworkAPI.userAccess.isConnected ? undefined : kNoInternet;
  SKToastMsg.showToast({title: kInstantCheckinFailed, subtitle, type: 'warning'});
}

/** What the staff at the event's door may do, and what a code does there. */
export function useAttendeeCheckin() {
  const dispatch = useAppDispatch();
  const {goBack, navigate, setHeader} = useRootNavigation();
  const accessMode = useAppSelector(state => selCheckinAccessMode(state, {prefix: 'manageattendees'}));
  const {type, fastcheckindaily} = useAppSelector(state => state.appSettings.attendeeCheckin);

  useEffect(() => Events.trigger(EventNames.RefreshAttendees, true), []);
  // The flag is false only for full access without a chosen type, where a code opens the sheet.
  // Access to just check-in or check-out sets it to true whatever the type is.
  useEffect(() => {
    if (accessMode === 'none') return goBack();
    dispatch(setSettingsAttendeeCheckin({fastcheckindaily: accessMode !== 'all' || Boolean(type)}));
  }, [accessMode, type, dispatch, goBack]);

  // A layout effect runs before the screen is painted, so the title is there from the first
  // picture. It also runs before the effect that goes back, which is why "none" needs a title too.
  useLayoutEffect(() => {
    const {kManageAttendees, kManageCheckIn, kManageCheckOut} = LanguageText.dynamic;
    const titles = {all: kManageAttendees, checkin: kManageCheckIn, checkout: kManageCheckOut, none: kManageCheckOut};
    setHeader(
      navBarWithProps({
        text: titles[accessMode],
        secondRight: NavButtonType.Custom,
        right: accessMode === 'all' ? NavButtonType.Settings : undefined,
        customButton: () => (
          <SKButton
            type="text"
            icon={SKIconType.analytics}
            accessibilityLabel={LanguageText.dynamic.kAnalytics}
            onPress={() => navigate('CheckinAnalytics')}
            style={{paddingHorizontal: 12}}
          />
        ),
        onPress: pressed => {
          if (pressed !== NavButtonType.Settings) return false;
          navigate('Common', {screen: 'AppSettings', params: {type: 'attendee-checkin'}});
          return true;
        },
      }),
    );
  }, [accessMode, navigate, setHeader]);

  // The promise resolves when the sheet is gone, so the scan handler that awaits it lasts as long
  // as the sheet is open.
  const openSheet = useCallback(
    (appuserid: number) =>
      new Promise<void>(resolve => showCheckinPopup({details: {appuserid}, accessMode}, () => resolve())),
    [accessMode],
  );
  const gate = useCodeGate(async code => {
    if (!fastcheckindaily) {
      const person = await fetchUserCheckinDeatilsByQR(code);
      if (person) await openSheet(person.appuserid);
      return;
    }
    // Full access follows the chosen type, limited access its own mode: "all" with type "checkin"
    // checks in, "checkout" with that same type checks out.
    const action = accessMode === 'checkin' || (accessMode === 'all' && type === 'checkin') ? 'checkin' : 'checkout';
    const today = dayjs().format('YYYY-MM-DD');
    // The id is 0 because only the code is known here; it goes along as the last argument.
    if (!(await updateUserCheckinDate(0, 'both', action, undefined, undefined, false, today, code))) tellUnanswered();
  });
  return {isAllowed: accessMode !== 'none', ...gate, openSheet};
}
