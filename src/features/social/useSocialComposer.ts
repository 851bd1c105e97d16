import {useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type NewSocialPost, type SocialPostRecord, type UnsentPostRecord} from '@/core/records/socialRecords';
import {onPrimary, showAlert} from '@/core/ui/showAlert';
import {showError} from '@/state/operations/showError';
import {showImagePicker} from '@/ui/media/showImagePicker';
import {findUnsentPost, sendSocialPost} from './sendSocialPost';

/** What an attachment or an option of a poll is held as; the key stays when others come before it. */
export type Entry = NewSocialPost['others'][number] & {key: string};

export const MOST_MEDIA = 10;
export const MOST_OPTIONS = 4;

const HOUR = 3_600_000;

const valuesOf = (post: SocialPostRecord, column: string, count: number) =>
  Array.from({length: count}, (_none, index) => (post as Record<string, unknown>)[`${column}${index + 1}`] as string)
    .filter(Common.isHavingContent)
    .map(uri => ({uri}));

function draftOf(post: SocialPostRecord): UnsentPostRecord {
  const isPoll = Common.isHavingContent(post.option1);
  return {
    key: Common.uuidv4(),
    id: post.socialfeedid,
    type: post.type,
    description: post.description ?? '',
    isPoll,
    others: isPoll ? valuesOf(post, 'option', MOST_OPTIONS) : valuesOf(post, 'attachement', MOST_MEDIA),
    validtill: post.validtill,
  };
}

const withKey = (entry: NewSocialPost['others'][number]): Entry => ({...entry, key: Common.uuidv4()});

/** Why a post can't go out yet. */
function faultOf(text: string, isPoll: boolean, others: Entry[]): string | undefined {
  const {kPostTitlePlaceholder, kPollOptionsError, kPollOptionsSame} = LanguageText.dynamic;
  if (!text.trim() && !others.length) return kPostTitlePlaceholder;
  if (!isPoll) return undefined;
  if (others.length === 1) return kPollOptionsError;
  return new Set(others.map(({uri}) => uri)).size < others.length ? kPollOptionsSame : undefined;
}

/** A post of the feed while it is written. Without one to edit it begins with what could not be sent before. */
export function useSocialComposer(editPost: SocialPostRecord | undefined) {
  const [draft] = useState<UnsentPostRecord>(
    () => (editPost ? draftOf(editPost) : findUnsentPost()) ?? {key: Common.uuidv4(), description: '', others: []},
  );
  const [isPoll, setPoll] = useState(!!draft.isPoll);
  const [entries, setEntries] = useState(() => draft.others.map(withKey));
  const [end, setEnd] = useState(() =>
    draft.validtill ? dayjs.utc(draft.validtill).toDate() : new Date(Date.now() + HOUR),
  );
  const isSent = useRef(false);

  const switchMode = () => {
    const flip = () => {
      setPoll(!isPoll);
      setEntries([]);
    };
    if (!entries.some(({uri}) => uri)) return flip();
    const {kWarningText, kPollLostText, kAttachmentLostText, kDiscardText, kCancel} = LanguageText.dynamic;
    return showAlert({
      title: kWarningText,
      subtitle: isPoll ? kPollLostText : kAttachmentLostText,
      primary: kDiscardText,
      secondary: kCancel,
      onPress: onPrimary(flip),
    });
  };
  const addMedia = async (mediaType: 'photo' | 'video') => {
    if (isPoll) return switchMode();
    const picked = await showImagePicker({mediaType, pickerType: 'both', croping: true});
    if (picked) {
      setEntries(held => [withKey({uri: picked.path, mime: picked.mime}), ...held].slice(0, MOST_MEDIA));
    }
    return undefined;
  };

  return {
    draft,
    isPoll,
    entries,
    end,
    setEnd,
    switchMode,
    addMedia,
    addOption: () => setEntries(held => [...held, withKey({uri: ''})]),
    changeOption: (key: string, uri: string) =>
      setEntries(held => held.map(entry => (entry.key === key ? {...entry, uri} : entry))),
    remove: (key: string) => setEntries(held => held.filter(entry => entry.key !== key)),
    /** Hands the post over and tells whether it could go out. */
    send: (description: string): boolean => {
      const others = entries.filter(({uri}) => Common.isHavingContent(uri));
      const fault = faultOf(description, isPoll, others);
      if (fault) showError(fault);
      if (fault || isSent.current) return false;
      isSent.current = true;
      void sendSocialPost({
        ...draft,
        description,
        type: draft.type ?? 'social',
        isPoll,
        others: others.map(({uri, mime}) => ({uri, mime})),
        validtill: isPoll ? Common.toMySqlDateTime(dayjs(end), true, true) : undefined,
      });
      return true;
    },
  };
}
