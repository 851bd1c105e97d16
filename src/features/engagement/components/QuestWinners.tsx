/*
 * Draws a gradient card with a row for each winner id, in the order given, and a trophy that
 * overlaps the card's lower edge. The opacity of the whole block runs between 0 and 1, while the
 * trophy has a scale of its own that is started a moment after mounting. The kind decides how a
 * row reads its id, and the teams are handed down for their names.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {useEffect} from 'react';
import {Animated, StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';
import {useSpringAnimation} from '@/ui/tabs/useSpringAnimation';
import {type QuestAssignmentKind} from '../questState';
import {WinnerCell} from './WinnerCell';

type QuestWinnersProps = {
  /**
   * Ids as text. They also serve as React keys of the rows, so none may occur twice.
   */
  winners: string[];
  kind: QuestAssignmentKind;
  teams: {teamid: number; teamname: string}[];
  /**
   * When it is missing or empty, the standard winning text takes its place.
   */
  text?: string;
};

const TROPHY_AFTER = 100;
/** By how much the trophy stands out below the card. */
const BELOW = 38;

/** Who has won a quest. */
export function QuestWinners({winners, kind, teams, text}: QuestWinnersProps) {
  const {interpolate} = useSimpleAnimation(true, 1000);
  const {animSpring, animateNow} = useSpringAnimation(false, 0);
  // The cleanup drops a timer that hasn't fired when the card unmounts, so the trophy isn't
  // animated after it has gone.
  useEffect(() => {
    const timer = setTimeout(animateNow, TROPHY_AFTER);
    return () => clearTimeout(timer);
  }, [animateNow]);

  const {kWinnerAnnounced, kWinningText} = LanguageText.dynamic;
  const white = {color: SKColors.whiteNoChange, textAlign: 'center' as const};
  return (
    <Animated.View style={[styles.block, {opacity: interpolate([0, 1])}]}>
      <LinearGradient colors={['#2b3245', '#10131c']} style={[CommonStyles.borderRadiusStandard, styles.card]}>
        <SKTextLabel text={kWinnerAnnounced} fontType="bold" {...white} />
        <SKTextLabel text={text || kWinningText} shouldParse fontSize={SKFontSize.size12} {...white} />
        {winners.map((id, index) => (
          <WinnerCell key={id} index={index} id={id} type={kind} teamlist={teams} />
        ))}
        <View style={styles.gap} />
      </LinearGradient>
      <Animated.View pointerEvents="none" style={[styles.trophy, {transform: [{scale: animSpring}]}]}>
        <AppImage source={images.gamification.gm_trophy} isAsset style={styles.picture} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The trophy is placed absolutely and takes no room, so the block's margin includes BELOW; without
 * it the cup would reach into what follows. The empty gap at the end of the card keeps the last
 * winner clear of the cup.
 */
const styles = StyleSheet.create({
  block: {marginBottom: SKMargin.m24 + BELOW},
  card: {padding: SKMargin.m16, gap: SKMargin.m12},
  gap: {height: 42},
  // The cup stands at the foot of a high picture, of which the rest is empty.
  trophy: {position: 'absolute', bottom: -BELOW, start: 0, end: 0, alignItems: 'center'},
  picture: {width: '100%', maxWidth: 380, aspectRatio: 1008 / 936},
});
