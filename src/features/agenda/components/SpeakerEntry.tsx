/*
 * Draws a speaker's photo and name in a small row, with the company below the name if there is
 * one. It handles no touches itself, which leaves them to whatever contains it.
 */
import {StyleSheet, View} from 'react-native';

import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {SpeakerPhoto} from './SpeakerPhoto';

/** A speaker on a session's card. */
export function SpeakerEntry({speaker}: {speaker: SpeakerRecord}) {
  const {company} = speaker;
  return (
    <View style={[CommonStyles.row, styles.entry]}>
      <SpeakerPhoto speaker={speaker} />
      <View style={styles.texts}>
        <SKTextLabel text={fullNameOf(speaker)} fontType="medium" fontSize={SKFontSize.size14} />
        {company ? (
          <SKTextLabel text={company} shouldParse fontSize={SKFontSize.size12} color={SKColors.grey400} />
        ) : null}
      </View>
    </View>
  );
}

/**
 * The texts give way before the photo does, so a long name or company stays within the row.
 */
const styles = StyleSheet.create({entry: {gap: SKMargin.m8}, texts: {flexShrink: 1}});
