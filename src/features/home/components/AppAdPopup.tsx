/*
 * Shows one advertisement as an overlay, either over the whole screen or in a centred box, and
 * closes on a press of the picture or of the skip button. Showing it records the view and, unless
 * it is to be shown always, marks it in the user's interaction guide. Both ways out run through
 * `close`, which acts once, removes the overlay and then reports to the caller whether the
 * advertisement was opened.
 */
import {useEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaFrame, useSafeAreaInsets} from 'react-native-safe-area-context';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type AdRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch} from '@/state/hooks';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';

/**
 * `modalId` has to be the id under which the overlay was opened, since closing goes by it.
 * `onPress` receives true for the picture and false for skip.
 */
export type AppAdPopupProps = {
  adObject: AdRecord;
  fullScreen: boolean;
  onPress: (isOpened: boolean) => void;
  modalId: string;
};

const THUMB = 70;
/** Width to height of an advertisement that does not fill the screen. */
const RATIO = 3 / 5;

export function AppAdPopup({adObject, fullScreen, onPress, modalId}: AppAdPopupProps) {
  const dispatch = useAppDispatch();
  const {logEvent} = useAppAnalytics();
  const {navigateForAdvertisment, labelOf} = useSelectedScreen();
  const {width, height} = useSafeAreaFrame();
  const {top} = useSafeAreaInsets();
  const {advtid, screen, showalways, bannerimg} = adObject;

  // Runs after mounting and again if the advertisement changes. An advertisement with `showalways`
  // is logged as viewed but not added to the guide.
  useEffect(() => {
    if (!showalways) dispatch(updateUserInteractionGuide({ads: [advtid]}));
    logEvent({type: 'ad_view', screen, id: advtid});
  }, [advtid, dispatch, logEvent, screen, showalways]);

  // The box can still be touched while it fades.
  const isClosed = useRef(false);
  // The ref changes at once, without waiting for a render, so a second touch during the fade
  // neither navigates nor reports again. The overlay is closed before navigation starts, and the
  // caller hears of it last.
  const close = (isOpened: boolean) => {
    if (isClosed.current) return;
    isClosed.current = true;
    ScreenOverlayManager.close(modalId);
    if (isOpened) navigateForAdvertisment(adObject);
    onPress(isOpened);
  };
  // Takes the smaller of what width and height allow, leaving 40 across and 100 down. A 400 by 800
  // frame gives min(360, 420) = 360 and a height of 600; an 800 by 400 frame gives min(760, 180) =
  // 180 and a height of 300.
  const boxWidth = Math.min(width - 40, (height - 100) * RATIO);
  return (
    <View
      style={[
        CommonStyles.hideOverflow,
        CommonStyles.alignSelfCenter,
        BackgroundColor(SKColors.grey50),
        fullScreen ? {width, height} : [styles.box, {width: boxWidth, height: boxWidth / RATIO}],
      ]}
    >
      <AppImage
        source={NetworkAPI.getFilePath(bannerimg, THUMB)}
        resizeMode="cover"
        accessibilityLabel={labelOf(adObject)}
        onPress={() => close(true)}
        style={StyleSheet.absoluteFill}
      />
      <SKButton
        text={LanguageText.dynamic.kSkip}
        icon={SKIconType.forward}
        iconPosition="suffix"
        iconSize={SKFontSize.size12}
        onPress={() => close(false)}
        style={[styles.skip, {top: 20 + (fullScreen ? top : 0)}]}
      />
    </View>
  );
}

/**
 * The distance of the skip button from the top is set in the component, because only a full-screen
 * advertisement has to add the safe area's inset.
 */
const styles = StyleSheet.create({
  box: {borderRadius: 10},
  skip: {position: 'absolute', end: SKMargin.m16, height: 36, borderRadius: 18},
});
