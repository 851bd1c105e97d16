/*
 * Shows up to two buttons, one for a note on the speaker and one for the speaker's profile.
 * useSpeakerContact decides which exist: an action that it leaves out takes its button with it.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {useSpeakerContact} from '../useSpeakerContact';

/** The buttons in the upper corner of a speaker's page. */
export function SpeakerActions({speaker}: {speaker: SpeakerRecord}) {
  const {hasNote, writeNote, openProfile} = useSpeakerContact(speaker);
  const {kViewNote, kAddNotesText, kChat} = LanguageText.dynamic;
  // The note's button changes its text once a note exists, but calls the same writeNote. The chat
  // button has only an icon, so its label is given for screen readers.
  return (
    <View style={[CommonStyles.flexRow, styles.row]}>
      {writeNote && (
        <SKButton
          type="secondary"
          icon={SKIconType.editPencil2}
          text={hasNote ? kViewNote : kAddNotesText}
          fontSize={SKFontSize.size14}
          onPress={writeNote}
          style={styles.button}
        />
      )}
      {openProfile && (
        <SKButton
          type="secondary"
          icon={SKIconType.chat}
          accessibilityLabel={kChat}
          onPress={openProfile}
          style={styles.button}
        />
      )}
    </View>
  );
}

/**
 * Placed absolutely, so the parent decides which area's corner this is, and the buttons take no
 * room in its layout.
 */
const styles = StyleSheet.create({
  row: {position: 'absolute', top: SKMargin.m12, end: SKMargin.m12, gap: SKMargin.m8},
  button: {height: 40, paddingHorizontal: SKMargin.m12},
});
