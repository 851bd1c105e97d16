/*
 * Draws the coloured head of the game's screen, with a text, a picture and a two-part switch. The
 * parent owns the selected segment, and a press on the switch is only reported through onSegment.
 * The text and picture follow from the segment passed back in.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';

/**
 * Segment 0 stands for the challenges and 1 for the leaderboard, in the order of the tabs below.
 */
type GamificationBandProps = {segment: number; onSegment: (segment: number) => void};

/** The head of the game's screen, with the switch between challenges and leaderboard. */
export function GamificationBand({segment, onSegment}: GamificationBandProps) {
  const {kCollectRewardsText, kCongratulationsMemberEvent, kChallengesText, kLeaderboardText} = LanguageText.dynamic;
  const {trophy, crown} = images.gamification;
  // The text and the picture test for 0 separately from the tabs array, so changing the order of
  // the tabs means changing both tests as well. The switch uses the theme colour for its active
  // text, matching the band behind it.
  return (
    <View style={[styles.band, BackgroundColor(SKColors.theme)]}>
      <View style={[CommonStyles.narrow, CommonStyles.row]}>
        <SKTextLabel
          text={segment === 0 ? kCollectRewardsText.toUpperCase() : kCongratulationsMemberEvent}
          fontType="bold"
          fontSize={SKFontSize.size18}
          color={colorOnTheme()}
          style={CommonStyles.flexOne}
        />
        <AppImage source={segment === 0 ? trophy : crown} isAsset style={ImageWidthHeight(90, 110)} />
      </View>
      <SegmentedControl
        tabs={[kChallengesText, kLeaderboardText]}
        currentIndex={segment}
        onChange={onSegment}
        activeTextColor={SKColors.theme}
        style={[CommonStyles.narrow, styles.segments]}
      />
    </View>
  );
}

/**
 * The switch darkens what lies behind it with a translucent black, so it works with whatever theme
 * colour the event has.
 */
const styles = StyleSheet.create({
  band: {paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m16, gap: SKMargin.m12},
  segments: {backgroundColor: 'rgba(0, 0, 0, 0.2)'},
});
