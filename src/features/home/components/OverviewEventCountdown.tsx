/*
 * Counts down to the event in days, hours and minutes. The hook useMinutesLeft works out the
 * remaining minutes from the two dates and refreshes them on a timer, and splitMinutes turns them
 * into the values of the boxes. The card vanishes when no minutes are left or when the stored
 * guide flag is off, which is what the close button sets.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {minutesLeft, splitMinutes} from '../minutesLeft';
import {Panel} from './Panel';

/**
 * In milliseconds. Minutes are the smallest unit shown, so a faster timer would change nothing on
 * most ticks.
 */
const EVERY = 60_000;

/**
 * Each tick asks minutesLeft again and does not subtract one, so ticks that come late or are held
 * back in the background do not add up to a wrong time.
 */
function useMinutesLeft(from?: string, till?: string): number {
  // Worked out during the first drawing, so that the card does not appear only after the effect
  // has run.
  const [minutes, setMinutes] = useState(() => minutesLeft(from, till));
  useEffect(() => {
    const left = minutesLeft(from, till);
    // The state still holds the result for the former dates when from or till changes, and the
    // first tick would come a whole minute later.
    setMinutes(left);
    // With nothing left there is no need for a timer; new dates run the effect again.
    if (!left) return undefined;
    const timer = setInterval(() => setMinutes(minutesLeft(from, till)), EVERY);
    return () => clearInterval(timer);
  }, [from, till]);
  return minutes;
}

/** How long it is until the event begins. Signed-in users can close it for good. */
export function OverviewEventCountdown({from, till}: {from?: string; till?: string}) {
  const dispatch = useAppDispatch();
  const isWanted = useAppSelector(state => state.appSettings.userInteractionGuide.overviewEventCounter);
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const minutes = useMinutesLeft(from, till);
  // Zero minutes hide the card as well as the flag does. The check stands below the hooks, which
  // have to run at each drawing.
  if (!isWanted || !minutes) return null;

  const {kCountdownTitle, kEventLiveOn, kDays, kHrs, kMin, kClose} = LanguageText.dynamic;
  // The order has to match that of splitMinutes, since both are joined by index: 1500 minutes are
  // 1 day, 1 hour and 0 minutes and read 01 : 01 : 00. Values of three digits are not cut, and
  // their box grows beyond its minimum width.
  const units = [kDays, kHrs, kMin];
  const close = () => {
    // Prepared before the dispatch, so that it covers the change of layout when the card goes.
    LayoutAnimationUtil.animateLinear();
    dispatch(updateUserInteractionGuide({overviewEventCounter: false}));
  };
  return (
    <Panel style={[CommonStyles.marginTopStandard, CommonStyles.paddingStandard]}>
      <SKTextLabel text={kCountdownTitle} fontSize={SKFontSize.size14} style={styles.title} />
      <SKTextLabel text={kEventLiveOn} fontType="bold" color={SKColors.theme} />
      <View style={[CommonStyles.flexRow, CommonStyles.marginTopStandard, styles.boxes]}>
        {splitMinutes(minutes).map((value, place) => (
          <View key={units[place]} style={[CommonStyles.flexRow, styles.boxes]}>
            {place > 0 && <SKTextLabel text=":" fontType="bold" style={styles.colon} />}
            <View style={CommonStyles.alignCenter}>
              <View
                style={[
                  CommonStyles.flexCenter,
                  CommonStyles.borderRadiusSmall,
                  styles.box,
                  BackgroundColor(SKColors.grey500),
                ]}
              >
                <SKTextLabel
                  text={`${value}`.padStart(2, '0')}
                  fontFamily="bebas"
                  fontSize={SKFontSize.size20}
                  color={SKColors.white}
                />
              </View>
              <SKTextLabel
                text={units[place].toLocaleUpperCase()}
                fontSize={SKFontSize.size10}
                color={SKColors.grey400}
                style={CommonStyles.marginTopSmall}
              />
            </View>
          </View>
        ))}
        <View style={[CommonStyles.flexCenter, styles.largeDisc, BackgroundColor(SKColors.theme, 0.15)]}>
          <View style={[CommonStyles.flexCenter, styles.disc, BackgroundColor(SKColors.theme)]}>
            <SKIcon icon={SKIconType.hourGlass} size={SKFontSize.size20} color={colorOnTheme()} />
          </View>
        </View>
      </View>
      {isLoggedIn && (
        <CustomButton
          disableEffect
          accessibilityLabel={kClose}
          onPress={close}
          style={[CommonStyles.flexCenter, styles.close]}
        >
          <SKIcon icon={SKIconType.crossCircleFill} size={SKFontSize.size20} color={SKColors.grey300} />
        </CustomButton>
      )}
    </Panel>
  );
}

/**
 * The title keeps space at its end for the close button, which lies over that corner. The inner
 * disc of 44 inside the one of 60 leaves a pale ring 8 wide, and the automatic margin pushes both
 * to the end of the row.
 */
const styles = StyleSheet.create({
  title: {paddingEnd: SKMargin.m32},
  boxes: {gap: SKMargin.m8},
  box: {minWidth: 48, height: 40, paddingHorizontal: SKMargin.m8},
  colon: {marginTop: 8},
  largeDisc: {width: 60, height: 60, borderRadius: 30, marginStart: 'auto'},
  disc: {width: 44, height: 44, borderRadius: 22},
  close: {position: 'absolute', top: 0, end: 0, width: 44, height: 44},
});
