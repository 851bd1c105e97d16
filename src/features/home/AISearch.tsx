/*
 * Draws the chat in which the user asks about the event. A question comes from the input, a chip
 * or a suggestion and goes through one function to the companion hook, whose log fills the list
 * and whose thinking state drives the footer and the button's loader. The unsent text lives in a
 * draft instead of local state. A change of the log or a keyboard event scrolls the list to its
 * end through one shared timer.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {useEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type AIChatLogRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {askFirst} from '@/core/ui/askFirst';
import {SKButton} from '@/core/ui/SKButton';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {hideKeyboard} from '@/platform/keyboard';
import {useDraft} from '@/state/appDrafts/useDraft';
import {NavBar} from '@/ui/header/NavBar';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {AIThinking} from './components/AIThinking';
import {CompanionChips} from './components/CompanionChips';
import {EachConversation} from './components/EachConversation';
import {EachSuggestion} from './components/EachSuggestion';
import {useCompanion} from './useCompanion';

/**
 * Milliseconds between a change and the scroll, which gives a new entry time to be laid out before
 * the end is looked for.
 */
const SCROLL_AFTER = 300;
const SHEEN = ['#ff5f6d', '#ffc371', '#47e891', '#3fa9f5', '#8f5bff'] as const;

/** Answers questions about the event. */
export function AISearch() {
  const {goBack} = useRootNavigation();
  const {logs, isThinking, ask, clear} = useCompanion();
  const list = useRef<RecyclingListRef<AIChatLogRecord>>(null);
  const {content, change} = useDraft({kind: 'question', id: 'companion', start: () => ({question: ''})});
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Each call replaces the pending scroll: after calls at 0 and 200 ms the list moves once, at 500
  // ms. The ref is read when the timer fires, so a list that is gone by then is passed over.
  const showEnd = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void list.current?.scrollToEnd({animated: true}), SCROLL_AFTER);
  };
  // The cleanup runs before the effect of each new log as well as on leaving. When the log is
  // emptied, it drops a waiting scroll and no other is started. The function is left out of the
  // dependencies without effect, since it reads only refs and a constant.
  useEffect(() => {
    if (logs.length) showEnd();
    return () => clearTimeout(timer.current);
  }, [logs]);

  // The answer is not awaited here: it reaches the list through the hook's log.
  const send = (question: string) => {
    hideKeyboard();
    void ask(question);
  };
  // Clearing is handed over as the action behind the question, so a press on the trash button
  // removes nothing by itself.
  const askToClear = () => {
    const {kConfirm, kDeleteChat, kDeleteText, kNoText} = LanguageText.dynamic;
    askFirst({title: kConfirm, subtitle: kDeleteChat, primary: kDeleteText, secondary: kNoText}, clear);
  };

  const {kAskYourQuestion, kSubmitText, kAIMistake} = LanguageText.dynamic;
  // The footer offers the suggestions only while the log is empty and no answer is under way. As
  // soon as either changes, the thinking sign takes their place, and clearing the log brings them
  // back once nothing is pending.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <LinearGradient
        colors={SHEEN}
        start={{x: 0, y: 0}}
        end={{x: 1, y: 1}}
        style={[StyleSheet.absoluteFill, styles.sheen]}
      />
      <NavBar
        left={NavButtonType.Cross}
        right={NavButtonType.Trash}
        text={<AINavTitle />}
        hideShimmer
        actions={{[NavButtonType.Cross]: goBack, [NavButtonType.Trash]: askToClear}}
        style={styles.clear}
      />
      <SKKeyboardAvoidingView shiftKB onKeyboardEvent={showEnd} style={CommonStyles.flexOne}>
        <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, CommonStyles.narrow]}>
          <View style={CommonStyles.flexOne}>
            <RecyclingList
              ref={list}
              data={logs}
              keyExtractor={(_item, index) => `${index}`}
              getItemType={({type}) => type}
              renderItem={({item}) => <EachConversation item={item} />}
              ListHeaderComponent={<Heading />}
              ListFooterComponent={
                logs.length || isThinking ? <AIThinking show={isThinking} /> : <Suggestions onPress={send} />
              }
              showsVerticalScrollIndicator={false}
            />
          </View>
          <CompanionChips last={logs.at(-1)} onAsk={send} />
          <SKTextInput
            value={content.question}
            onChangeText={question => change(() => ({question}))}
            placeholder={kAskYourQuestion}
            returnKeyType="search"
            autoCapitalize="sentences"
            rightAccessory={
              <SKButton
                type="text"
                icon={SKIconType.send}
                iconSize={24}
                iconStyle={CommonStyles.rtlRotate}
                showLoader={isThinking}
                accessibilityLabel={kSubmitText}
                onPress={() => {
                  // Text of spaces alone is neither sent nor wiped from the input.
                  if (!content.question.trim()) return;
                  // The draft is emptied before the question goes out, so the next line relies on
                  // the content of this render still holding the typed text. It is sent as typed,
                  // with any spaces around it.
                  change(() => ({question: ''}));
                  send(content.question);
                }}
                style={styles.send}
              />
            }
            style={CommonStyles.marginHorizontal12}
          />
          <SKTextLabel
            text={kAIMistake}
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
            textAlign="center"
            style={CommonStyles.padding8}
          />
        </SafeAreaView>
      </SKKeyboardAvoidingView>
    </View>
  );
}

/**
 * Exported apart from the screen, so another header can show the same picture and name.
 */
export function AINavTitle() {
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.row, styles.title]}>
      <AppImage source={images.overview.taviskai} isAsset style={styles.picture} />
      <SKTextLabel text={LanguageText.dynamic.kAICompanion} fontType="medium" accessibilityRole="header" />
    </View>
  );
}

/**
 * The large title is one label given a coloured label and a plain string as its text. The element
 * stands in an array and so needs a key; the string does not.
 */
function Heading() {
  const {kAskAnything, kYouNeedHelp, kAITitle} = LanguageText.dynamic;
  return (
    <View style={styles.heading}>
      <SKTextLabel
        fontSize={SKFontSize.size32}
        fontType="medium"
        text={[
          <SKTextLabel
            key="ask"
            text={kAskAnything}
            fontType="bold"
            fontSize={SKFontSize.size32}
            color={SKColors.theme}
          />,
          kYouNeedHelp,
        ]}
      />
      <SKTextLabel text={kAITitle} fontSize={SKFontSize.size14} />
    </View>
  );
}

/**
 * Two rows of two questions. The texts serve as keys, so they have to differ in every language:
 * the first questions of the rows from each other, and the two within a row.
 */
function Suggestions({onPress}: {onPress: (question: string) => void}) {
  const {kAIQuestion1, kAIQuestion2, kAIQuestion3, kAIQuestion4} = LanguageText.dynamic;
  return (
    <View style={styles.suggestions}>
      {[
        [kAIQuestion1, kAIQuestion2],
        [kAIQuestion3, kAIQuestion4],
      ].map(pair => (
        <View key={pair[0]} style={[CommonStyles.flexRow, styles.pair]}>
          {pair.map(question => (
            <EachSuggestion key={question} text={question} onPress={onPress} style={CommonStyles.flexOne} />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The sheen fills the screen behind the content, where an opacity of 0.05 leaves just a tint over
 * the grey. The bar's transparent background lets that tint through.
 */
const styles = StyleSheet.create({
  sheen: {opacity: 0.05},
  clear: {backgroundColor: 'transparent'},
  title: {gap: SKMargin.m8, marginHorizontal: SKMargin.m12},
  picture: {width: 30, height: 30},
  heading: {padding: SKMargin.m16, gap: SKMargin.m12},
  suggestions: {padding: SKMargin.m12, gap: SKMargin.m12},
  pair: {gap: SKMargin.m12},
  send: {width: 44, minHeight: 44},
});
