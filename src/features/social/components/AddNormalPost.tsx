import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityPostRecord, type CommunityRecord} from '@/core/records/socialRecords';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useCommunityComposer} from '../useCommunityComposer';
import {useComposerHeader} from '../useComposerHeader';

export type CommunityFormProps = {
  community: CommunityRecord;
  /** The post to change. */
  editPost?: CommunityPostRecord;
  /** After the back end has stored it. */
  onSuccess: () => void;
};

/** The form for a post of title and text. */
export function AddNormalPost({community, editPost, onSuccess}: CommunityFormProps) {
  const texts = LanguageText.dynamic;
  const {post, isReady, change, send} = useCommunityComposer({
    community,
    start: {communitypostid: editPost?.communitypostid, title: editPost?.title, desc: editPost?.description},
    faultOf: ({title, desc}) => {
      if (!Common.isHavingContent(title)) return texts.kPostPlaceholderText;
      return Common.isHavingContent(desc) ? undefined : texts.kPostDetailsPlaceholder;
    },
    onSuccess,
  });
  useComposerHeader(!!editPost, send);
  if (!isReady) return null;
  return (
    <>
      <SKTextInput
        title={texts.kPostTitleText}
        placeholder={texts.kPostTitlePlaceholder}
        autoCapitalize="sentences"
        defaultValue={post.title ?? ''}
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
