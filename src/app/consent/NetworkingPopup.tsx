/*
 * Shows whether the user shares their profile and lets them flip that choice. The state comes from
 * the store; a touch of the switch sends the opposite value with `updateUserProfileInfo`, and the
 * user that comes back is dispatched before the overlay is closed by its `modalId`. In between, a
 * spinner stands in for the switch, so a second change can't start while the first one is under
 * way.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';
import {selUserNetworkingState} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {updateUserProfileInfo} from '@/state/operations/profileOperations';
import {SKSwitch} from '@/ui/input/SKSwitch';
import {Sheet} from '@/ui/popups/Sheet';

/** The consent to share one's profile with the other attendees, given or taken back. */
export function NetworkingPopup({modalId}: {modalId?: string}) {
  const dispatch = useAppDispatch();
  const isNetworking = useAppSelector(selUserNetworkingState);
  const [isSwitching, setSwitching] = useState(false);
  const texts = LanguageText.dynamic;
  const status = isNetworking ? texts.kNetworkingIsOn : texts.kNetworkingIsOff;

  // An answer without a user skips the dispatch, so the stored state stays as it was, and the
  // sheet closes just the same. It waits for the dispatch first, so that it closes after the new
  // state is in.
  const change = async () => {
    setSwitching(true);
    // The request takes a number, not a boolean: networking that is on sends 0, and off sends 1.
    const user = await updateUserProfileInfo({isnetworking: isNetworking ? 0 : 1});
    if (user) await dispatch(updateUserInfo(user));
    ScreenOverlayManager.close(modalId);
  };

  return (
    <Sheet>
      <View style={styles.content}>
        <View style={styles.texts}>
          <SKTextLabel
            text={texts.kGDPRConsentTitleText}
            fontType="medium"
            fontSize={SKFontSize.size18}
            accessibilityRole="header"
          />
          <SKTextLabel text={texts.KGDRPConsentDescription} fontSize={SKFontSize.size14} color={SKColors.grey400} />
        </View>
        <View style={[CommonStyles.row, styles.choice]}>
          {isSwitching ? (
            <Spinner size={32} />
          ) : (
            <SKSwitch value={isNetworking} accessibilityLabel={status} onValueChange={() => void change()} />
          )}
          <SKTextLabel
            text={isSwitching ? texts.kNetworkingSwitching : status}
            fontType="medium"
            style={CommonStyles.flexOne}
          />
        </View>
        <View style={[CommonStyles.borderRadiusStandard, styles.note, BackgroundColor(SKColors.green200, 0.15)]}>
          <SKTextLabel text={texts.kGDPRNoteText} fontSize={SKFontSize.size14} />
        </View>
      </View>
    </Sheet>
  );
}

/**
 * The `minHeight` of `choice` equals the spinner's size of 32, so the row gets no lower when the
 * spinner takes the switch's place.
 */
const styles = StyleSheet.create({
  content: {padding: SKMargin.m24, gap: SKMargin.m20},
  texts: {gap: SKMargin.m8},
  choice: {gap: SKMargin.m12, minHeight: 32},
  note: {padding: SKMargin.m12},
});
