/*
 * Keeps a post in a draft while it is written and turns it into a NewSocialPost to send.
 * Attachments and poll options share one list of entries, and isPoll decides which of the two they
 * are. Each edit goes through the draft's change with just the fields that differ. Sending drops
 * entries without content, checks the rest and hands the post to the draft.
 */
import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type NewSocialPost, type SocialPostRecord} from '@/core/records/socialRecords';
import {askFirst} from '@/core/ui/askFirst';
import {useDraft} from '@/state/appDrafts/useDraft';
import {postOf} from '@/state/operations/postContent';
import {showError} from '@/state/operations/showError';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {newPost, sendSocialPost} from './sendSocialPost';

/** What an attachment or an option of a poll is held as; the key stays when others come before it. */
export type Entry = NewSocialPost['others'][number] & {key: string};

/**
 * In a poll the uri of an entry holds the option's text, otherwise the path of a file.
 */
type PostDraft = {
  description: string;
  isPoll: boolean;
  entries: Entry[];
  /** When a poll closes. */
  validtill?: string;
};

export const MOST_MEDIA = 10;
export const MOST_OPTIONS = 4;

const timeOf = (end: Date) => Common.toMySqlDateTime(dayjs(end), true, true);
const inAnHour = () => timeOf(new Date(Date.now() + 3_600_000));

/**
 * An existing post gets the keys "0", "1" and so on for its entries; later ones get a UUID and so
 * don't clash with them. A poll without a closing time is given one an hour from now.
 */
function draftOf(post: SocialPostRecord | undefined): PostDraft {
  if (!post) return {description: '', isPoll: false, entries: []};
  const {description, isPoll = false, others, validtill} = postOf(post);
  const entries = others.map((entry, index) => ({...entry, key: `${index}`}));
  return {description, isPoll, entries, validtill: validtill ?? (isPoll ? inAnHour() : undefined)};
}

const withKey = (entry: NewSocialPost['others'][number]): Entry => ({...entry, key: Common.uuidv4()});

/** Why a post can't go out yet. */
function faultOf(text: string, isPoll: boolean, others: Entry[]): string | undefined {
  const {kPostTitlePlaceholder, kPollOptionsError, kPollOptionsSame} = LanguageText.dynamic;
  // Text or one entry is enough for a post that is no poll.
  if (!text.trim() && !others.length) return kPostTitlePlaceholder;
  if (!isPoll) return undefined;
  if (others.length === 1) return kPollOptionsError;
  // Equal options collapse in the set: "Yes", "No", "Yes" leave 2 of 3, which is a fault. The
  // comparison is exact, so "yes" and "Yes" differ.
  return new Set(others.map(({uri}) => uri)).size < others.length ? kPollOptionsSame : undefined;
}

/** A post of the feed while it is written or changed. */
export function useSocialComposer(editPost: SocialPostRecord | undefined) {
  const id = editPost?.socialfeedid;
  const draft = useDraft({kind: 'post', id, start: () => draftOf(editPost), thing: id ? undefined : newPost});
  const {content, isReady, change} = draft;
  const {description, isPoll, entries, validtill} = content;

  const switchMode = () => {
    // The entries must go, or file paths would turn into poll options and the other way round.
    const flip = () => change(() => ({isPoll: !isPoll, entries: [], validtill: isPoll ? undefined : inAnHour()}));
    // Blank options are no loss, so the user is asked only when an entry holds something.
    if (!entries.some(({uri}) => uri)) return flip();
    const {kWarningText, kPollLostText, kAttachmentLostText, kDiscardText} = LanguageText.dynamic;
    return askFirst(
      {title: kWarningText, subtitle: isPoll ? kPollLostText : kAttachmentLostText, primary: kDiscardText},
      flip,
      false,
    );
  };
  const pick = useImagePicker('post', ({path, mime}) => {
    const entry = withKey({uri: path, mime});
    // The newest comes first. With 10 held, one more pushes out the last.
    change(held => ({entries: [entry, ...held.entries].slice(0, MOST_MEDIA)}));
  });
  // In a poll this leads back to an ordinary post instead of opening the picker.
  const addMedia = async (mediaType: 'photo' | 'video') =>
    isPoll ? switchMode() : pick({mediaType, pickerType: 'both', croping: true});
  const changeEntries = (edit: (held: Entry[]) => Entry[]) => change(held => ({entries: edit(held.entries)}));

  return {
    description,
    isPoll,
    entries,
    end: dayjs.utc(validtill).toDate(),
    isReady,
    describe: (text: string) => change(() => ({description: text})),
    setEnd: (end: Date) => change(() => ({validtill: timeOf(end)})),
    switchMode,
    addMedia,
    addOption: () => changeEntries(held => [...held, withKey({uri: ''})]),
    changeOption: (key: string, uri: string) =>
      changeEntries(held => held.map(entry => (entry.key === key ? {...entry, uri} : entry))),
    remove: (key: string) => changeEntries(held => held.filter(entry => entry.key !== key)),
    /** Hands the post over and tells whether it could go out. */
    send: (): boolean => {
      // Blank options are left out before the check, so they count neither as options nor as
      // duplicates.
      const others = entries.filter(({uri}) => Common.isHavingContent(uri));
      const fault = faultOf(description, isPoll, others);
      if (fault) showError(fault);
      // A draft that isn't ready also stops the post, but without an error message.
      if (fault || !isReady) return false;
      const post: NewSocialPost = {
        id,
        type: editPost?.type ?? 'social',
        description,
        isPoll,
        others: others.map(({uri, mime}) => ({uri, mime})),
        validtill: isPoll ? validtill : undefined,
      };
      // Not awaited: true tells that the post was handed over, not that it has arrived.
      void draft.send(post, (...sent) => sendSocialPost(...sent, editPost), true);
      return true;
    },
  };
}
