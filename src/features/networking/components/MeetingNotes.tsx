/*
 * Shows a heading and the notes of a meeting below it, folded to three lines with a way to read
 * more, or nothing at all when there are no notes.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';

/** What was written about a meeting, if anything was. */
export function MeetingNotes({text}: {text: string | undefined}) {
  // Returning null before anything is drawn keeps the heading from standing alone, and a parent
  // that spaces its children with gap leaves no hole.
  if (!Common.isHavingContent(text)) return null;
  const {KMeetingNotes, kReadMore} = LanguageText.dynamic;
  return (
    <View style={styles.notes}>
      <SKTextLabel text={KMeetingNotes} fontType="medium" fontSize={SKFontSize.size14} />
      <SKTextViewMore
        text={text}
        numberOfLines={3}
        allowToggle
        showMoreText={kReadMore}
        dataDetectorType="all"
        fontSize={SKFontSize.size14}
        color={SKColors.grey500}
      />
    </View>
  );
}

const styles = StyleSheet.create({notes: {gap: SKMargin.m4}});
