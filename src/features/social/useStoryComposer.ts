/*
 * Turns a story's draft into what a form can show: its media, its typed text, a list of switches,
 * and the functions to change and share it. The draft from `useDraft` holds the content, starting
 * from fresh media or from the post being edited. Edits go back through `change`, whose result the
 * next render reads from `draft.content` again. The text is converted on its way in and out with
 * one set of mentions, and `share` hands the content to the send function and reports the result.
 */
import {useState} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type RootScreens} from '@/core/navigation/routes';
import {type NewSocialPost} from '@/core/records/socialRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useDraft} from '@/state/appDrafts/useDraft';
import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {postOf} from '@/state/operations/postContent';
import {store} from '@/state/store';
import {mentionsIn} from './mentionsIn';
import {toStoredText, toTypedText} from './mentionText';
import {sendSocialPost} from './sendSocialPost';

type Poster = Pick<NewSocialPost, 'onbehalf' | 'idbehalf'>;

/** A switch of the composer, as `SettingRow` draws it. */
type StorySwitch = {title: string; description: string; toggle: {value: boolean; change: (isOn: boolean) => void}};

/**
 * The two forms of the params are told apart by `media`. A new story starts as 'pulse' with an
 * empty text and that one file in `others`.
 */
function storyOf(params: RootScreens['AddPulsePost']): NewSocialPost {
  if ('media' in params) {
    const {mediaPath, mimeType} = params.media;
    return {type: 'pulse', description: '', others: [{uri: mediaPath, mime: mimeType}]};
  }
  return postOf(params.editPost);
}

/** A story while it is written or changed. */
export function useStoryComposer(params: RootScreens['AddPulsePost']) {
  const opened = 'editPost' in params ? params.editPost : undefined;
  const id = opened?.socialfeedid;
  const draft = useDraft({kind: 'story', id, start: () => storyOf(params)});
  const {type, onbehalf, others, description} = draft.content;
  // Gathered once, on the first render, from the text that the draft holds then. Both conversions
  // below use this same value, and later typing doesn't compute it again.
  const [mentions] = useState(() => mentionsIn(description, store.getState()));
  const userInfo = useAppSelector(state => state.appUser.userInfo);
  const tabs = useAppSelector(selMenuTabs);
  const {
    kPulseShareOnSocial,
    kPulseShareOnSocialDesc,
    kPulsePostAsEventHost,
    kPulsePostAsEventHostDesc,
    kPulsePostAsCompany,
    kPulsePostAsCompanyDesc,
  } = LanguageText.dynamic;

  const change = (changes: Partial<NewSocialPost>) => draft.change(() => changes);
  /** At most one of the posters is chosen, since each stands for another value of the same member. */
  const posterSwitch = (poster: Poster, title: string, description: string): StorySwitch => ({
    title,
    description,
    toggle: {
      value: onbehalf === poster.onbehalf,
      // A poster writes both fields, so choosing the host after an exhibitor also clears
      // `idbehalf`. Switching off goes to 'none', not back to an earlier poster.
      change: isOn => change(isOn ? poster : {onbehalf: 'none', idbehalf: null}),
    },
  });
  const companySwitch = (company: 'exhibitor' | 'sponsor', idbehalf: number) => {
    const name = Common.parseCurrentLanguageContent(tabs.find(tab => tab.type === company)?.name) ?? '';
    // The name goes in through a function because `replace` gives patterns such as `$&` in a plain
    // string a meaning of their own. Only the first {COMPANY} is filled.
    const named = (text: string) => text.replace('{COMPANY}', () => name);
    return posterSwitch({onbehalf: company, idbehalf}, named(kPulsePostAsCompany), named(kPulsePostAsCompanyDesc));
  };
  // Without user info there are no poster switches, and an id of 0 or null leaves out its company.
  const {isadmin, exhibitoridfk, sponsoridfk} = userInfo ?? {};
  const switches: StorySwitch[] = [
    {
      title: kPulseShareOnSocial,
      description: kPulseShareOnSocialDesc,
      toggle: {value: type !== 'pulse', change: isOn => change({type: isOn ? 'both' : 'pulse'})},
    },
    ...(isadmin
      ? [posterSwitch({onbehalf: 'host', idbehalf: null}, kPulsePostAsEventHost, kPulsePostAsEventHostDesc)]
      : []),
    ...(exhibitoridfk ? [companySwitch('exhibitor', exhibitoridfk)] : []),
    ...(sponsoridfk ? [companySwitch('sponsor', sponsoridfk)] : []),
  ];

  return {
    media: others.at(0),
    description: toTypedText(description, mentions),
    describe: (text: string) => change({description: toStoredText(text, mentions)}),
    switches,
    /** Tells whether the story is saved. What could not be sent stays as it is. */
    share: async (): Promise<boolean> => {
      // Without media nothing is sent, and the caller gets the same false as after a failed send.
      if (!others.length) return false;
      const isShared = await draft.send(draft.content, (...sent) => sendSocialPost(...sent, opened));
      if (!isShared) return false;
      const {kUpdatedSuccessfully, kPostCreated} = LanguageText.dynamic;
      SKToastMsg.showToast({title: id ? kUpdatedSuccessfully : kPostCreated, type: 'success'});
      return true;
    },
  };
}
