/*
 * Lets the user write a question, choose whether to put a name to it, and send it. Text and choice
 * live in a draft kept by session rather than in the component, and each input changes just its
 * own part of it. Sending runs through the draft as well; after a success the sent text is taken
 * out and the session's questions are loaded anew.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {NetworkingBlocker} from '@/features/networking/components/NetworkingBlocker';
import {keepOnPress} from '@/platform/keyboard';
import {useDraft} from '@/state/appDrafts/useDraft';
import {fetchLiveQnA} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';
import {createLivaQnaPost, newQuestion} from '@/state/operations/sessionOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {AskerChoice} from './AskerChoice';

type LiveqaAskQuestionProps = {
  sessionid: number;
  /** The user moderates the session. */
  isAdmin: boolean;
};

/** Asks a question in a session, under the own name or without one. */
export function LiveqaAskQuestion({sessionid, isAdmin}: LiveqaAskQuestionProps) {
  const dispatch = useAppDispatch();
  const draft = useDraft({
    kind: 'question',
    id: sessionid,
    // A function, so that each new draft gets an object of its own: no text, and asked under the
    // user's name.
    start: () => ({question: '', asAnonymous: false}),
    thing: newQuestion,
  });
  const {question, asAnonymous} = draft.content;
  const {kAskQuestion, kSubmitText} = LanguageText.dynamic;

  const send = async () => {
    // A question without content ends here, before anything is sent or shown.
    if (!Common.isHavingContent(question)) return;
    const {userId = 0} = NetworkAPI.userAccess;
    const {eventid} = EVENT_CONSTANTS;
    // An anonymous question leaves `questionedby` out altogether, since spreading false adds no
    // key. For user 7 the row holds questionedby: 7; LiveQACell takes a row with neither this nor
    // a nickname as anonymous.
    const row = {sessionid, question, ...(!asAnonymous && {questionedby: userId}), eventid};
    // There are three outcomes: null ends quietly, another falsy value shows a message, and a
    // truthy one goes on. The first two leave the text in the draft, so nothing has to be typed
    // again.
    const isAsked = await draft.send(row, createLivaQnaPost);
    if (isAsked === null) return;
    if (!isAsked) return showNoAnswer();
    // Starts from the text held now, not from the one sent, because the user may have typed on
    // while the request ran. Setting an empty text here would lose those words. The choice of name
    // isn't touched.
    draft.change(held => ({question: Common.withoutBeginning(held.question, question)}));
    // Uses the same filter as the list, so that moderators get unpublished questions back too. It
    // isn't awaited, as the question has already been accepted by then.
    void dispatch(fetchLiveQnA({sessionid, onlypublished: !isAdmin, anew: true}));
  };

  return (
    <View style={[styles.edge, BackgroundColor(), BorderColor(SKColors.grey50)]}>
      <View style={[CommonStyles.narrow, styles.box]}>
        <AskerChoice asAnonymous={asAnonymous} onChange={chosen => draft.change(() => ({asAnonymous: chosen}))} />
        <View style={[CommonStyles.flexRow, styles.row]}>
          <SKTextInput
            multiline
            value={question}
            onChangeText={written => draft.change(() => ({question: written}))}
            editable={draft.isReady}
            placeholder={kAskQuestion}
            autoCapitalize="sentences"
            textStyle={CommonStyles.maxHeightForInput}
            style={CommonStyles.flexOne}
          />
          <SKButton
            {...keepOnPress}
            type="text"
            icon={SKIconType.send}
            iconSize={SEND_SIZE}
            iconStyle={[TextColor(SKColors.theme), CommonStyles.rtlRotate]}
            accessibilityLabel={kSubmitText}
            showLoader={draft.isSending}
            onPress={() => void send()}
            style={styles.send}
          />
        </View>
        <NetworkingBlocker />
      </View>
    </View>
  );
}

/**
 * Can stand below the component, since it is read while drawing, when the whole module has already
 * run.
 */
const SEND_SIZE = 40;

const styles = StyleSheet.create({
  edge: {borderTopWidth: 1},
  box: {padding: SKMargin.m12, paddingTop: 0},
  row: {alignItems: 'flex-end', gap: SKMargin.m8},
  send: {width: 48},
});
