/*
 * Offers the actions and follow-up questions of the last answer as chips. Collapsed, they form one
 * row that scrolls sideways; expanded, they stand below one another. A question chip hands its
 * text to `onAsk`, while an action chip is carried out here as a bookmark, a session visit or a
 * new note. Nothing is drawn unless the last entry is an answer with at least one question.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type AIActionRecord, type AIChatLogRecord} from '@/core/records/deviceRecords';
import {type NoteSubjectRecord} from '@/core/records/userRecords';
import {type BookmarkType} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {useBookmark} from '@/ui/people/useBookmark';

/**
 * `last` is undefined while the conversation is empty.
 */
type CompanionChipsProps = {last: AIChatLogRecord | undefined; onAsk: (question: string) => void};

/** What the last answer offers to do and to ask next. */
export function CompanionChips({last, onAsk}: CompanionChipsProps) {
  // Both hooks must stay above the early return, as React needs the same hooks on every render.
  const {addToBookmark} = useBookmark();
  const [isExpanded, setExpanded] = useState(false);
  // Actions alone are not enough: an answer with two actions and no questions shows no chips. The
  // type check also narrows `last.data` to a reply for the lines below.
  if (last?.type !== 'assistant' || !last.data.questions?.length) return null;
  const {actions, questions} = last.data;

  // Each action name has its own test, so an unknown one does nothing. The record's `type` is cast
  // to what the bookmark or the note expects, without a check at run time.
  const run = ({action, id, type}: AIActionRecord) => {
    if (action === 'bookmark') void addToBookmark(id, type as BookmarkType);
    if (action === 'rsvp') enterSession(id);
    if (action === 'note') {
      NavigationUtil.navigate('NotesDetail', {associate: {id, name: '', type: type as NoteSubjectRecord['type']}});
    }
  };
  // The animation has to be requested before the state changes, because it applies to the next
  // layout.
  const toggle = () => {
    LayoutAnimationUtil.animateLinear();
    setExpanded(!isExpanded);
  };
  // Actions come before questions. The prefix in an action's key keeps it apart from a question
  // with the same wording.
  const chips = [
    ...(actions ?? []).map(action => (
      <Chip key={`action ${action.phrase}`} text={`⚡️ ${action.phrase}`} onPress={() => run(action)} />
    )),
    ...questions.map(question => (
      <Chip key={question} text={`💡 ${question}`} isQuestion onPress={() => onAsk(question)} />
    )),
  ];
  // The same chips serve both layouts. Collapsed, the toggle stands beside them in a row;
  // expanded, the row style is dropped and it moves above them.
  return (
    <View style={[!isExpanded && CommonStyles.flexRow, CommonStyles.paddingVertical8]}>
      <CustomButton
        accessibilityLabel={LanguageText.dynamic.KMoreText}
        aria-expanded={isExpanded}
        onPress={toggle}
        style={[CommonStyles.flexCenter, styles.toggle]}
      >
        <SKIcon
          icon={isExpanded ? SKIconType.chevronDown : SKIconType.chevronUp}
          size={SKFontSize.size14}
          color={SKColors.grey500}
        />
      </CustomButton>
      {isExpanded ? (
        <View style={[CommonStyles.alignStart, styles.chips]}>{chips}</View>
      ) : (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          {chips}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * Styles later in the list win, so a question's white border replaces the one from `BorderColor`.
 * Action chips take the theme's background instead of the tinted one.
 */
function Chip({text, isQuestion, onPress}: {text: string; isQuestion?: boolean; onPress: () => void}) {
  return (
    <CustomButton
      onPress={onPress}
      style={[
        CommonStyles.flexCenter,
        styles.chip,
        BorderColor(),
        isQuestion && styles.question,
        !isQuestion && BackgroundColor(),
      ]}
    >
      <SKTextLabel text={text} fontSize={SKFontSize.size12} />
    </CustomButton>
  );
}

/**
 * The toggle and the chips share a minimum height of 36, which keeps them level in the collapsed
 * row; the radius of 18 is half of it and rounds the ends fully.
 */
const styles = StyleSheet.create({
  toggle: {width: 44, minHeight: 36},
  chips: {gap: SKMargin.m8, paddingEnd: SKMargin.m12},
  chip: {minHeight: 36, borderWidth: 1, borderRadius: 18, paddingHorizontal: SKMargin.m12},
  question: {backgroundColor: 'rgba(110, 86, 255, 0.2)', borderColor: '#fff'},
});
