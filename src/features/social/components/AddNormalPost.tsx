/*
 * Builds the form that writes a new community post of title and text, or changes the one given as
 * editPost. The draft lives in useCommunityComposer: both inputs send their edits to change, and
 * send goes to the screen header through useComposerHeader. Nothing is drawn until the composer
 * reports that it is ready.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityPostRecord, type CommunityRecord} from '@/core/records/socialRecords';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useCommunityComposer} from '../useCommunityComposer';
import {useComposerHeader} from '../useComposerHeader';
import {ComposerText} from './ComposerFields';

export type CommunityFormProps = {
  community: CommunityRecord;
  /** The post to change. */
  editPost?: CommunityPostRecord;
  /** After the back end has stored it. */
  onSuccess: () => void;
};

/** The form for a post of title and text. */
export function AddNormalPost(form: CommunityFormProps) {
  const texts = LanguageText.dynamic;
  const {post, isReady, change, send} = useCommunityComposer({
    ...form,
    // Both title and desc are listed, so neither is optional here.
    required: ({title, desc}) => [
      [title, texts.kPostPlaceholderText],
      [desc, texts.kPostDetailsPlaceholder],
    ],
  });
  useComposerHeader(!!form.editPost, send);
  // The details input takes defaultValue, which React Native reads at mount, so mounting it before
  // the draft is ready would leave later text out of it.
  if (!isReady) return null;
  return (
    <>
      <ComposerText
        title={texts.kPostTitleText}
        placeholder={texts.kPostTitlePlaceholder}
        text={post.title}
        onChangeText={title => change({title})}
      />
      <SKTextInput
        multiline
        title={texts.kPostDetailsText}
        placeholder={texts.kPostDetailsPlaceholder}
        autoCapitalize="sentences"
        defaultValue={post.desc ?? ''}
        onChangeText={desc => change({desc})}
        containerStyle={styles.details}
      />
    </>
  );
}

const styles = StyleSheet.create({details: {height: 300}});
