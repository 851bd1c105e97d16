/*
 * Draws one row with a speaker's photo, name, job title and company. The same row serves as a
 * button or as plain content: without onPress it is disabled and has no button role for screen
 * readers.
 */
import {StyleSheet, View} from 'react-native';

import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {SpeakerPhoto} from './SpeakerPhoto';

type SessionSpeakerProps = {
  speaker: SpeakerRecord;
  /** A line under the row. */
  hasDivider?: boolean;
  /** Without it the row is not offered to be touched. */
  onPress?: (speaker: SpeakerRecord) => void;
};

/** A speaker of a session with what the speaker does. */
export function SessionSpeaker({speaker, hasDivider = false, onPress}: SessionSpeakerProps) {
  // The record's position is a job title here, not a place in the list.
  const {position, company} = speaker;
  return (
    <CustomButton
      disabled={!onPress}
      accessibilityRole={onPress ? 'button' : 'none'}
      onPress={() => onPress?.(speaker)}
      style={[CommonStyles.row, styles.row, hasDivider && [styles.divider, BorderColor(SKColors.grey100)]]}
    >
      <SpeakerPhoto speaker={speaker} />
      <View style={styles.texts}>
        <SKTextLabel text={fullNameOf(speaker)} fontType="medium" fontSize={SKFontSize.size14} />
        <ProfileJobtitle jobtitle={position} institution={company} />
      </View>
    </CustomButton>
  );
}

/**
 * The divider sets only the width; its colour is added while rendering. The texts may shrink, so
 * that a long name wraps beside the photo instead of pushing past the row's end.
 */
const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, paddingVertical: SKMargin.m8},
  divider: {borderBottomWidth: 1},
  texts: {flexShrink: 1},
});
