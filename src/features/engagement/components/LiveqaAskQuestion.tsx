import {useRef, useState} from 'react';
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
import {keepingTries} from '@/state/appDrafts/createOnce';
import {fetchLiveQnA} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';
import {createLivaQnaPost} from '@/state/operations/sessionOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {SKTextInput, type SKTextInputRef} from '@/ui/input/SKTextInput';
import {AskerChoice} from './AskerChoice';

type LiveqaAskQuestionProps = {
  sessionid: number;
  /** The user moderates the session. */
  isAdmin: boolean;
};

/** Asks a question in a session, under the own name or without one. */
export function LiveqaAskQuestion({sessionid, isAdmin}: LiveqaAskQuestionProps) {
  const dispatch = useAppDispatch();
  const input = useRef<SKTextInputRef>(null);
  const [asAnonymous, setAsAnonymous] = useState(false);
  const [isSending, setSending] = useState(false);
  const [ask] = useState(() => keepingTries(createLivaQnaPost));
  const {kAskQuestion, kSubmitText} = LanguageText.dynamic;

  const send = async () => {
    const question = input.current?.ext_value() ?? '';
    if (!Common.isHavingContent(question)) return;
    setSending(true);
    const {userId = 0} = NetworkAPI.userAccess;
    const {eventid} = EVENT_CONSTANTS;
    const isAsked = await ask({sessionid, question, ...(!asAnonymous && {questionedby: userId}), eventid});
    setSending(false);
    if (!isAsked) return showNoAnswer();
    // The user may have gone on writing meanwhile.
    const written = input.current?.ext_value() ?? '';
    const rest = written.startsWith(question) ? written.slice(question.length) : written;
    if (rest) input.current?.ext_value(rest);
    else input.current?.ext_clear();
    void dispatch(fetchLiveQnA({sessionid, onlypublished: !isAdmin, anew: true}));
  };

  return (
    <View style={[styles.edge, BackgroundColor(), BorderColor(SKColors.grey50)]}>
      <View style={[CommonStyles.narrow, styles.box]}>
        <AskerChoice asAnonymous={asAnonymous} onChange={setAsAnonymous} />
        <View style={[CommonStyles.flexRow, styles.row]}>
          <SKTextInput
            ref={input}
            multiline
            placeholder={kAskQuestion}
            autoCapitalize="sentences"
            textStyle={CommonStyles.maxHeightForInput}
            style={CommonStyles.flexOne}
          />
          <SKButton
            type="text"
            icon={SKIconType.send}
            iconSize={SEND_SIZE}
            iconStyle={[TextColor(SKColors.theme), CommonStyles.rtlRotate]}
            accessibilityLabel={kSubmitText}
            showLoader={isSending}
            onPress={() => void send()}
            style={styles.send}
          />
        </View>
        <NetworkingBlocker />
      </View>
    </View>
  );
}

const SEND_SIZE = 40;

const styles = StyleSheet.create({
  edge: {borderTopWidth: 1},
  box: {padding: SKMargin.m12, paddingTop: 0},
  row: {alignItems: 'flex-end', gap: SKMargin.m8},
  send: {width: 48},
});
