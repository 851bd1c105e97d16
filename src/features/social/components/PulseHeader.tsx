/*
 * Draws a progress bar for each story in the group and, for a video, the switch for its sound. The
 * position of the current story decides which bars start full, and the parent reaches the current
 * bar through the ref it passes in. Muting is kept in the store and not here, so it stays the same
 * from story to story.
 */
import {type RefObject} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {toggleMute} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {PulseProgress, type PulseProgressRef} from './PulseProgress';

type PulseHeaderProps = {
  /** The stories of one poster. */
  group: number[];
  /**
   * Should be one of the ids in the group. Otherwise indexOf gives -1, no bar gets the ref and all
   * of them start empty.
   */
  current: number;
  /** Of the current story. */
  bar: RefObject<PulseProgressRef | null>;
  onComplete: () => void;
  isVideo: boolean;
};

/** How far the stories of a poster have been shown, and the sound of a video. */
export function PulseHeader({group, current, bar, onComplete, isVideo}: PulseHeaderProps) {
  const dispatch = useAppDispatch();
  const isMuted = useAppSelector(state => state.appSettings.muteAudio);
  // For the group 5, 8, 9 with 8 as current, place is 1: the first bar starts at 1, the others at
  // 0, and the second one gets the ref.
  const place = group.indexOf(current);
  // The key on the row mounts all bars anew when the current story changes, so each begins from
  // its defaultValue; a bar left halfway would otherwise keep its progress. The switch stands for
  // sound being on, hence the negated aria-checked, and toggleMute is given the new value.
  return (
    <View pointerEvents="box-none" style={[CommonStyles.absoluteTop, styles.header]}>
      <View key={current} pointerEvents="none" style={[CommonStyles.flexRow, styles.bars]}>
        {group.map((id, index) => (
          <PulseProgress
            key={id}
            ref={id === current ? bar : undefined}
            defaultValue={index < place ? 1 : 0}
            onComplete={onComplete}
          />
        ))}
      </View>
      {isVideo && (
        <CustomButton
          disableEffect
          accessibilityRole="switch"
          accessibilityLabel={LanguageText.dynamic.kAudio}
          aria-checked={!isMuted}
          onPress={() => dispatch(toggleMute(!isMuted))}
          style={[CommonStyles.flexCenter, styles.mute]}
        >
          <SKIcon
            icon={isMuted ? SKIconType.mute : SKIconType.unmute}
            size={SKFontSize.size20}
            color={SKColors.whiteNoChange}
          />
        </CustomButton>
      )}
    </View>
  );
}

/**
 * The header stacks its children, so flex-end puts the sound switch below the bars at the end of
 * the line.
 */
const styles = StyleSheet.create({
  header: {padding: SKMargin.m8, gap: SKMargin.m4},
  bars: {gap: SKMargin.m4},
  mute: {alignSelf: 'flex-end', width: 44, height: 44},
});
