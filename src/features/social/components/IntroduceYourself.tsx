/*
 * Runs a form in a sheet where the user writes an introduction, picks a question and answers it.
 * useCommunityComposer holds the post: the fields report to change, and the save button calls
 * send. After a successful save the community is fetched again and the sheet closes, while
 * skipping closes it without sending. showIntroduceYourself puts the form on the screen and ties
 * its onClose to the removal of the sheet.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fetchCommunities} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {PickerField} from '@/ui/pickers/PickerField';
import {Sheet} from '@/ui/popups/Sheet';
import {questionsOf} from '../mayPost';
import {useCommunityComposer} from '../useCommunityComposer';

type IntroduceYourselfProps = {
  community: CommunityRecord;
  /** After the answer was saved, or when the user would rather not give one. */
  onClose: () => void;
};

/**
 * Limits the answer; the introduction has no limit here.
 */
const MOST_LETTERS = 120;

/** The sheet in which the user introduces themselves and answers one of the community's questions. */
export function IntroduceYourself({community, onClose}: IntroduceYourselfProps) {
  const dispatch = useAppDispatch();
  // The questions are taken once, when the sheet opens. The picker works with places in this list,
  // so a list that changed under it could make a place mean another question.
  const [questions] = useState(() => questionsOf(community));
  const texts = LanguageText.dynamic;
  // The question is stored as its text and colour, not as a place. If there is none at that place,
  // both are undefined.
  const extraOf = (place: number) => ({text1: questions[place]?.text, text2: questions[place]?.color});
  // The first question is handed over as the initial extra, so the post has a question even if the
  // picker is never touched.
  const {post, isReady, change, send} = useCommunityComposer({
    community,
    more: {extra: extraOf(0)},
    // Pairs a value that must be filled in with the text that belongs to its field.
    required: ({title, desc}) => [
      [title, texts.kIntroductionPlaceholder],
      [desc, texts.kEnterAnswer],
    ],
    onSuccess: () => {
      // They tell that the user has answered now.
      void dispatch(fetchCommunities(community.communitycategoryid));
      // The fetch above is not awaited, so the sheet closes at once.
      onClose();
    },
  });

  // The fields take their text as a default value, which counts when they are mounted. Drawing
  // them before the post is ready would leave them with the wrong start.
  if (!isReady) return null;
  // The picker finds its selection by comparing texts: if the second question's text is in the
  // post, the place is 1, and without a match it is -1. Of two questions with the same text, the
  // first would be marked.
  return (
    <Sheet style={CommonStyles.paddingStandard}>
      <View style={styles.form}>
        <View>
          <SKTextLabel text={community.categoryname} shouldParse fontType="medium" />
          <SKTextLabel text={texts.kIntroduceYourself} fontSize={SKFontSize.size18} accessibilityRole="header" />
        </View>
        <SKTextInput
          multiline
          title={texts.kIntroduction}
          placeholder={texts.kIntroductionPlaceholder}
          autoCapitalize="sentences"
          defaultValue={post.title ?? ''}
          onChangeText={title => change({title})}
          containerStyle={styles.introduction}
        />
        <PickerField
          title={texts.kIceBreakerQuestion}
          entries={questions.map(({text}) => text)}
          selected={questions.findIndex(({text}) => text === post.extra?.text1)}
          onChoose={place => change({extra: extraOf(place)})}
        />
        <SKTextInput
          multiline
          title={texts.kYourAnswer}
          placeholder={texts.kEnterAnswer}
          autoCapitalize="sentences"
          maxLength={MOST_LETTERS}
          returnKeyType="done"
          defaultValue={post.desc ?? ''}
          onChangeText={desc => change({desc})}
          containerStyle={styles.answer}
        />
        <View>
          <SKButton text={texts.kSaveText} onPress={send} />
          <SKButton type="text" text={texts.kSkip} onPress={onClose} />
        </View>
      </View>
    </Sheet>
  );
}

/** Asks the user to answer one of the community's questions. */
export function showIntroduceYourself(community: CommunityRecord, onClose: () => void): void {
  // The closure uses id before the assignment is complete, which works because onClose runs later,
  // after a save or a press.
  const id = ScreenOverlayManager.showCustomView(
    <IntroduceYourself
      community={community}
      onClose={() => {
        // The caller's callback runs first, while the sheet is still registered.
        onClose();
        ScreenOverlayManager.close(id);
      }}
    />,
    true,
    {avoidKeyboard: true, showBar: true, label: LanguageText.dynamic.kIntroduceYourself},
  );
}

const styles = StyleSheet.create({
  form: {gap: SKMargin.m16},
  introduction: {height: 70},
  answer: {height: 150},
});
