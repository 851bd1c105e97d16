import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKDatePicker} from '@/ui/dates/SKDatePicker';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {SKTextInputStyles} from '@/ui/input/SKTextInputStyles';
import {SKSegmentView} from '@/ui/tabs/SKSegmentView';
import {useCommunityComposer} from '../useCommunityComposer';
import {useComposerHeader} from '../useComposerHeader';
import {type CommunityFormProps} from './AddNormalPost';

const MOST_LETTERS = 250;

/** The form for a meet-up. */
export function AddMeetupPost({community, editPost, onSuccess}: CommunityFormProps) {
  const texts = LanguageText.dynamic;
  const {idextra, etype, text1, text2} = editPost?.communitypost_extra_by_communitypostidfk ?? {};
  const {post, change, send} = useCommunityComposer({
    community,
    start: {
      communitypostid: editPost?.communitypostid,
      title: editPost?.title,
      desc: editPost?.description,
      extra: {idextra, etype: etype || 'in-person', text1, text2: text2 ?? ''},
    },
    faultOf: ({title, desc, extra}) => {
      if (!Common.isHavingContent(title)) return texts.kMeetupTitlePlaceholder;
      if (!Common.isHavingContent(desc)) return texts.kMeetupDescPlaceholder;
      if (!Common.isHavingContent(extra?.text2)) return texts.kSelectDatePlaceholder;
      return Common.isHavingContent(extra?.text1) ? undefined : texts.kMeetupLocationPlaceholder;
    },
    onSuccess,
  });
  useComposerHeader(!!editPost, send);
  const chooseTime = () =>
    ScreenOverlayManager.showCustomComponent(
      SKDatePicker,
      {onConfirm: date => change({extra: {text2: Common.toMySqlDateTime(dayjs(date), true, true)}})},
      false,
    );
  const time = post.extra?.text2;

  return (
    <>
      <View>
        <SKTextLabel
          text={texts.kMeetupType}
          fontType="medium"
          fontSize={SKFontSize.size14}
          style={SKTextInputStyles.txtTitle}
        />
        <SKSegmentView
          label={texts.kMeetupType}
          items={[texts.kInPerson, texts.kVirtual]}
          selected={post.extra?.etype === 'in-person' ? 0 : 1}
          onChange={index => change({extra: {etype: index ? 'virtual' : 'in-person'}})}
          style={styles.type}
        />
      </View>
      <SKTextInput
        title={texts.kMeetupTitle}
        placeholder={texts.kMeetupTitlePlaceholder}
        autoCapitalize="sentences"
        defaultValue={post.title ?? ''}
        onChangeText={title => change({title})}
      />
      <SKTextInput
        multiline
        title={texts.kMeetupDesc}
        placeholder={texts.kMeetupDescPlaceholder}
        autoCapitalize="sentences"
        maxLength={MOST_LETTERS}
        defaultValue={post.desc ?? ''}
        onChangeText={desc => change({desc})}
        containerStyle={styles.details}
      />
      <SKTextInput
        type="dropdown"
        title={texts.kMeetupDate}
        placeholder={texts.kSelectDatePlaceholder}
        value={time ? Common.toLocalDateTime(time, 'lll') : ''}
        onFocus={chooseTime}
      />
      <SKTextInput
        title={texts.kMeetupLocation}
        placeholder={texts.kMeetupLocationPlaceholder}
        autoCapitalize="sentences"
        defaultValue={post.extra?.text1 ?? ''}
        onChangeText={place => change({extra: {text1: place}})}
      />
    </>
  );
}

const styles = StyleSheet.create({type: {width: 220}, details: {height: 150}});
