/*
 * Shows one of two cards under the section title, chosen by whether the user is logged in and has
 * gamification entries. Without them it draws an invitation whose button runs actionViewAll.
 * Otherwise it adds up the points log, counts single challenges and completed ones, and draws a
 * score with a progress bar. The store is read before the branch, since React hooks must run in
 * the same order on each render.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {
  selCompletedNonRecurringGameChallenge,
  selGamificationSingleChallenges,
} from '@/state/appOther/appOtherSelectors';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {type Section} from '../cards';
import {OverviewHeader} from './OverviewHeader';
import {Panel} from './Panel';

/** The user's place in the event's game, or the invitation to join it. */
export function OverviewGamification({title, actionViewAll}: Section) {
  // Both conditions are needed: a logged-in user with an empty gamification list still gets the
  // invitation.
  const isPlaying = useAppSelector(state => selIsLoggedIn(state) && state.appOther.gamification.length > 0);
  // Number(...) || 0 turns missing or non-numeric points into 0, so one bad log can't make the
  // whole sum NaN. Points of "10", null and 5 add up to 15, and an empty log gives 0.
  const points = useAppSelector(state =>
    state.appUser.gamificationLogs.reduce((sum, log) => sum + (Number(log.points) || 0), 0),
  );
  const all = useAppSelector(selGamificationSingleChallenges).length;
  const completed = useAppSelector(selCompletedNonRecurringGameChallenge).length;
  const trophy = <AppImage source={images.gamification.trophy} isAsset style={styles.trophy} />;
  const {kGamificationIsOnMsg, kGetStarted, kPointsCapText, kOf, kChallengesCompletedText, kChallengeProgress} =
    LanguageText.dynamic;

  // The header gets no onPress here and so shows no button of its own; the way on is the button
  // inside the panel.
  if (!isPlaying) {
    return (
      <>
        <OverviewHeader text={title} />
        <Panel style={[CommonStyles.row, styles.panel, BackgroundColor(SKColors.theme)]}>
          {trophy}
          <View style={[CommonStyles.flexOne, CommonStyles.alignStart, styles.invitation]}>
            <SKTextLabel
              text={kGamificationIsOnMsg}
              fontType="bold"
              fontSize={SKFontSize.size14}
              color={colorOnTheme()}
            />
            <SKButton
              type="text"
              text={kGetStarted}
              fontSize={SKFontSize.size14}
              onPress={actionViewAll}
              style={[styles.button, BackgroundColor(SKColors.white)]}
            />
          </View>
        </Panel>
      </>
    );
  }

  // Rounded to a whole percent that serves as both the label and the width of the bar: 3 of 8 is
  // 37.5, shown as 38%. With no challenges it is 0 instead of a division by zero, and the lines
  // that count challenges are left out below.
  const percentage = all ? Math.round((completed * 100) / all) : 0;
  return (
    <>
      <OverviewHeader text={title} onPress={actionViewAll} />
      <Panel onPress={actionViewAll} style={styles.panel}>
        <View style={[CommonStyles.row, styles.score]}>
          {trophy}
          <View style={CommonStyles.flexOne}>
            <SKTextLabel text={`${points} ${kPointsCapText}`} fontType="bold" fontSize={SKFontSize.size14} />
            {all > 0 && (
              <SKTextLabel
                text={`${completed} ${kOf} ${all} ${kChallengesCompletedText}`}
                fontSize={SKFontSize.size12}
                color={SKColors.grey400}
              />
            )}
          </View>
        </View>
        {all > 0 && (
          <>
            <View style={[CommonStyles.vwSeparator, BackgroundColor(SKColors.grey200)]} />
            <View style={[CommonStyles.flexRow, CommonStyles.justifySpaceBetween]}>
              <SKTextLabel text={kChallengeProgress} fontSize={SKFontSize.size12} />
              <SKTextLabel text={`${percentage}%`} fontType="medium" fontSize={SKFontSize.size12} />
            </View>
            <View style={[CommonStyles.hideOverflow, styles.bar, BackgroundColor(SKColors.grey100)]}>
              <View style={[styles.bar, {width: `${percentage}%`}, BackgroundColor(SKColors.theme)]} />
            </View>
          </>
        )}
      </Panel>
    </>
  );
}

const {m8, m12, m16} = SKMargin;

/**
 * bar styles both the grey track and the coloured fill inside it, so they share height and
 * rounding; the fill adds its width in percent, and the track clips what goes beyond it.
 */
const styles = StyleSheet.create({
  panel: {padding: m16, gap: m12},
  trophy: {width: 55, height: 67},
  invitation: {gap: m8},
  button: {height: 36, paddingHorizontal: m16},
  score: {gap: m12},
  bar: {height: 6, borderRadius: 3},
});
