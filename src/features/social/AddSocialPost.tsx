/*
 * Composes a feed post that carries either media or a poll. The composer hook holds the text, the
 * entries, the end of the poll and the mode, while this screen wires them to the inputs and the
 * bar below. Photos, videos and poll options share one list of entries and one way to remove them.
 * Sending leads to the social tab of the menu, or back if there is none.
 */
import {useRoute} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useStore} from 'react-redux';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {type RootState} from '@/state/store';
import {showDatePicker} from '@/ui/dates/SKDatePicker';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';
import {TagsView} from '@/ui/pickers/TagsView';
import {PageLoading} from '@/ui/web/PageLoading';
import {ComposerBar} from './components/ComposerBar';
import {MediaTiles} from './components/MediaTiles';
import {PollOptions} from './components/PollOptions';
import {SKFormattedTextInput, type SKFormattedTextInputRef} from './components/SKFormattedTextInput';
import {mentionsIn} from './mentionsIn';
import {useComposerHeader} from './useComposerHeader';
import {useHashtags} from './useHashtags';
import {useSocialComposer} from './useSocialComposer';

/**
 * In milliseconds, to be added to Date.now().
 */
const HOUR = 3_600_000;

/** Writes a post for the social feed, or changes one. */
export function AddSocialPost() {
  // The route may be opened without parameters, which means a new post.
  const {editPost} = useRoute<ScreenRoute<'AddSocialPost'>>().params ?? {};
  const {goBack} = useRootNavigation();
  const {navigateToMenuItem} = useSelectedScreen();
  // The store itself is taken rather than a selector because it is read only at certain moments,
  // and its changes needn't render the screen again.
  const store = useStore<RootState>();
  const input = useRef<SKFormattedTextInputRef>(null);
  const post = useSocialComposer(editPost);
  const {description, isPoll, entries, end, addMedia} = post;
  // The initialiser runs on the first render alone, so typing doesn't search the store for
  // mentions again.
  const [mentions] = useState(() => mentionsIn(description, store.getState()));
  // A tapped tag goes into the text through the input's ref without its first character, so
  // '#food' is handed over as 'food'.
  const {hashtags, toggleHashtag} = useHashtags('social');
  const isEdit = !!editPost;

  useComposerHeader(isEdit, () => {
    // The result is used at once and not awaited. A falsy one keeps the composer open.
    if (!post.send()) return;
    // The tab is looked up when the post is sent, so it comes from the menu as it is then.
    const tab = selMenuTabs(store.getState()).find(({type}) => type === 'social');
    if (tab) navigateToMenuItem('social', tab.tabid, undefined, false, {pop: true});
    else goBack();
  });

  // The earliest end is counted from the moment the picker opens: at 14:00 it is 15:00 on the same
  // day.
  const chooseEnd = () => showDatePicker({date: end, minimumDate: new Date(Date.now() + HOUR), onConfirm: post.setEnd});
  const {kWriteAndPostText, kTagsText, kValidUntil} = LanguageText.dynamic;
  // This has to stay below the hooks. The text field starts from a default value, so it may appear
  // only when the description is there.
  if (!post.isReady) return <PageLoading />;

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor()]}>
      <SKKeyboardAwareScrollView contentContainerStyle={[CommonStyles.narrow, styles.content]}>
        <SKFormattedTextInput
          ref={input}
          multiline
          autoFocus={!isEdit}
          placeholder={kWriteAndPostText}
          defaultValue={description}
          onChangeText={post.describe}
          mentions={mentions}
          toggleHashtag={toggleHashtag}
          style={styles.text}
        />
        {hashtags.length > 0 && (
          <View style={styles.hashtags}>
            <SKTextLabel text={`${kTagsText}: `} fontType="bold" fontSize={SKFontSize.size14} />
            <TagsView arrTags={hashtags} onSelect={({interest}) => input.current?.ext_addHashtag(interest.slice(1))} />
          </View>
        )}
        {isPoll ? (
          <>
            <SKTextInput
              type="dropdown"
              title={kValidUntil}
              value={Common.toLocalDateTime(end, 'lll')}
              onFocus={chooseEnd}
            />
            <PollOptions entries={entries} onAdd={post.addOption} onChange={post.changeOption} onRemove={post.remove} />
          </>
        ) : (
          <MediaTiles entries={entries} onAdd={() => void addMedia('photo')} onRemove={post.remove} />
        )}
      </SKKeyboardAwareScrollView>
      <ComposerBar
        isPoll={isPoll}
        onPhoto={() => void addMedia('photo')}
        onVideo={() => void addMedia('video')}
        onPoll={post.switchMode}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m16},
  text: {minHeight: 80, maxHeight: 200},
  hashtags: {gap: SKMargin.m4},
});
