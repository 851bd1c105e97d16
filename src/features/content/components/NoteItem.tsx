/*
 * Draws one note of the list as a card: the start of its text, and below it what the note is
 * about, when it was updated and what kind of subject it has. The name and the subject are worked
 * out from the note by the helpers in noteSubject. There are two touch targets: the card opens the
 * note, while the name leads to the subject. A note without a name shows its text and date alone.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type NoteRecord, type NoteSubjectRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {getAssociationName, navigateToNoteAssociate, subjectOf} from '../noteSubject';

/**
 * Holds text keys and not the texts, so the label is looked up in the current language at each
 * render. The Record type makes the compiler ask for a key here when a new subject type is added.
 */
const KIND_TEXTS: Record<NoteSubjectRecord['type'], TextKey> = {
  sponsor: 'kSponsorText',
  exhibitor: 'kExhibitorText',
  speaker: 'kSpeakerText',
  attendee: 'kAttendeeText',
};

/** A note of the list. */
export function NoteItem({item}: {item: NoteRecord}) {
  // An empty name hides both the name button and the kind label. The double negation below turns
  // it into false, since an empty string must not land bare in a View.
  const name = getAssociationName(item);
  // The kind label needs a subject as well as a name: with both, a subject of type 'speaker' shows
  // the text of kSpeakerText.
  const subject = subjectOf(item);
  // The whole note record travels as the route parameter, so the detail screen receives the note
  // as it was when this card was drawn.
  return (
    <CustomButton
      onPress={() => NavigationUtil.navigate('NotesDetail', {note: item})}
      style={[
        CommonStyles.borderRadiusStandard,
        CommonStyles.marginHorizontal12,
        CommonStyles.marginTopStandard,
        CommonStyles.paddingStandard,
        BackgroundColor(),
        styles.card,
      ]}
    >
      <SKTextViewMore
        text={item.note?.trim()}
        fontType="medium"
        fontSize={SKFontSize.size14}
        numberOfLines={3}
        dataDetectorType="all"
        disabled
      />
      <View style={[CommonStyles.row, styles.facts]}>
        {!!name && (
          <SKButton
            type="text"
            text={name}
            fontSize={SKFontSize.size14}
            onPress={() => navigateToNoteAssociate(item)}
            txtStyle={CommonStyles.textLeft}
            style={styles.name}
          />
        )}
        <SKTextLabel
          text={Common.toLocalDateTime(item.updatedon, 'lll')}
          fontSize={SKFontSize.size12}
          color={SKColors.grey300}
          style={styles.date}
        />
        {!!name && subject && (
          <View style={[styles.kind, BackgroundColor(SKColors.theme)]}>
            <SKTextLabel
              text={LanguageText.dynamic[KIND_TEXTS[subject.type]]}
              fontType="medium"
              fontSize={SKFontSize.size10}
              color={colorOnTheme()}
            />
          </View>
        )}
      </View>
    </CustomButton>
  );
}

/**
 * In the facts row a long name gives way, because name may shrink and date may not. The date also
 * grows, which pushes the kind label to the far end. The minHeight keeps the row at 24 or more
 * when there is no name button.
 */
const styles = StyleSheet.create({
  card: {gap: SKMargin.m8},
  facts: {gap: SKMargin.m8, minHeight: 24},
  name: {flexShrink: 1},
  date: {flexGrow: 1, flexShrink: 0},
  kind: {borderRadius: 10, paddingHorizontal: SKMargin.m8, paddingVertical: 2},
});
