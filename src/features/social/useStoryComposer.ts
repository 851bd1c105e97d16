import {useEffect, useState} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type RootScreens} from '@/core/navigation/routes';
import {type UnsentPostRecord} from '@/core/records/socialRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {dropUnsentPost, findUnsentPost, sendSocialPost} from './sendSocialPost';

type Poster = Pick<UnsentPostRecord, 'onbehalf' | 'idbehalf'>;

/** A switch of the composer, as `SettingRow` draws it. */
type StorySwitch = {title: string; description: string; toggle: {value: boolean; change: (isOn: boolean) => void}};

function storyOf(params: RootScreens['AddPulsePost']): UnsentPostRecord {
  const key = Common.uuidv4();
  if (!params) return findUnsentPost(true) ?? {key, type: 'pulse', description: '', others: []};
  if ('media' in params) {
    const {mediaPath, mimeType} = params.media;
    return {key, type: 'pulse', description: '', others: [{uri: mediaPath, mime: mimeType}]};
  }
  const {socialfeedid: id, type, description, attachement1, onbehalf, idbehalf} = params.editPost;
  return {
    key,
    id,
    type,
    description: description ?? '',
    onbehalf,
    idbehalf,
    others: attachement1 ? [{uri: attachement1}] : [],
  };
}

/** A story while it is written or changed. */
export function useStoryComposer(params: RootScreens['AddPulsePost']) {
  const [story, setStory] = useState(() => storyOf(params));
  const {key, type, onbehalf} = story;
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

  // Whoever leaves the composer has given the story up.
  useEffect(() => () => dropUnsentPost(key), [key]);

  const change = (changes: Partial<UnsentPostRecord>) => setStory(held => ({...held, ...changes}));
  /** At most one of the posters is chosen, since each stands for another value of the same member. */
  const posterSwitch = (poster: Poster, title: string, description: string): StorySwitch => ({
    title,
    description,
    toggle: {
      value: onbehalf === poster.onbehalf,
      change: isOn => change(isOn ? poster : {onbehalf: 'none', idbehalf: null}),
    },
  });
  const companySwitch = (company: 'exhibitor' | 'sponsor', idbehalf: number) => {
    const name = Common.parseCurrentLanguageContent(tabs.find(tab => tab.type === company)?.name) ?? '';
    const named = (text: string) => text.replace('{COMPANY}', () => name);
    return posterSwitch({onbehalf: company, idbehalf}, named(kPulsePostAsCompany), named(kPulsePostAsCompanyDesc));
  };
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
    media: story.others.at(0),
    description: story.description,
    describe: (description: string) => change({description}),
    switches,
    /** Tells whether the story is saved. What could not be sent stays as it is. */
    share: async (): Promise<boolean> => {
      if (!story.others.length || !(await sendSocialPost(story))) return false;
      const {kUpdatedSuccessfully, kPostCreated} = LanguageText.dynamic;
      SKToastMsg.showToast({title: story.id ? kUpdatedSuccessfully : kPostCreated, type: 'success'});
      return true;
    },
  };
}
