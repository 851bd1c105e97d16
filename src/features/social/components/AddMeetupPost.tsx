/*
 * Builds the form for creating or editing a meet-up on top of the same composer as the job form.
 * Here extra holds the kind of meeting in etype, the place in text1 and the time in text2. The
 * time is kept as a database string and turned into local text for display, so the picker writes
 * one format and the field shows another.
 */
import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {showDatePicker} from '@/ui/dates/SKDatePicker';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useCommunityComposer} from '../useCommunityComposer';
import {useComposerHeader} from '../useComposerHeader';
import {type CommunityFormProps} from './AddNormalPost';
import {ComposerChoice, ComposerDetails, ComposerText} from './ComposerFields';

/** The form for a meet-up. */
export function AddMeetupPost(form: CommunityFormProps) {
  const texts = LanguageText.dynamic;
  // A new post has no extra record; the empty object then makes all four values undefined.
  const {idextra, etype, text1, text2} = form.editPost?.communitypost_extra_by_communitypostidfk ?? {};
  // A new meet-up starts as 'in-person' with an empty time, so a date has to be chosen.
  const {post, isReady, change, send} = useCommunityComposer({
    ...form,
    more: {extra: {idextra, etype: etype || 'in-person', text1, text2: text2 ?? ''}},
    // The time and the place are required for virtual meetings too.
    required: ({title, desc, extra}) => [
      [title, texts.kMeetupTitlePlaceholder],
      [desc, texts.kMeetupDescPlaceholder],
      [extra?.text2, texts.kSelectDatePlaceholder],
      [extra?.text1, texts.kMeetupLocationPlaceholder],
    ],
  });
  useComposerHeader(!!form.editPost, send);
  // Opened by focusing the date field, which is a dropdown and has no text handler. The draft
  // changes on confirming.
  const chooseTime = () =>
    showDatePicker({
      // The picked date is stored as text, since text2 is a plain text field that the job form
      // uses for 'FT' and 'PT'.
      onConfirm: date => change({extra: {text2: Common.toMySqlDateTime(dayjs(date), true, true)}}),
    });
  // An empty string counts as no time, so it is not passed on to the date formatter and the field
  // stays blank.
  const time = post.extra?.text2;

  // As in the job form, this return has to stay below the hooks.
  if (!isReady) return null;
  return (
    <>
      <ComposerChoice
        title={texts.kMeetupType}
        items={[texts.kInPerson, texts.kVirtual]}
        isSecond={post.extra?.etype !== 'in-person'}
        onChange={isVirtual => change({extra: {etype: isVirtual ? 'virtual' : 'in-person'}})}
      />
      <ComposerText
        title={texts.kMeetupTitle}
        placeholder={texts.kMeetupTitlePlaceholder}
        text={post.title}
        onChangeText={title => change({title})}
      />
      <ComposerDetails
        title={texts.kMeetupDesc}
        placeholder={texts.kMeetupDescPlaceholder}
        text={post.desc}
        onChangeText={desc => change({desc})}
      />
      <SKTextInput
        type="dropdown"
        title={texts.kMeetupDate}
        placeholder={texts.kSelectDatePlaceholder}
        value={time ? Common.toLocalDateTime(time, 'lll') : ''}
        onFocus={chooseTime}
      />
      <ComposerText
        title={texts.kMeetupLocation}
        placeholder={texts.kMeetupLocationPlaceholder}
        text={post.extra?.text1}
        onChangeText={place => change({extra: {text1: place}})}
      />
    </>
  );
}
