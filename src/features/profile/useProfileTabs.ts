import {useCallback, useEffect, useMemo, useState} from 'react';

import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {parseJson} from '@/core/common/parseJson';
import {LanguageText} from '@/core/language/LanguageText';
import {type Screens} from '@/core/navigation/routes';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {type FormFieldRecord, type FormSettingsRecord} from '@/core/records/formRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {selProfileForm, selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {
  type ExhibitorInfo,
  fetchSingleExhibitor,
  fetchSingleSponsor,
  type SponsorInfo,
} from '@/state/operations/companyOperations';
import {fetchUserProfile} from '@/state/operations/profileOperations';
import {fetchSingleSpeaker} from '@/state/operations/speakerOperations';
import {type RootState, store} from '@/state/store';
import {
  getAdditionaFields,
  getExhibitorAdditionalFields,
  getSpeakerFields,
  getSponsorAdditionalFields,
  getUserPrivateFiles,
  type SponsorProfile,
} from './profileFields';
import {isSinglePage, joinFields, type ProfileFormTabRecord} from './profileForm';

type Type = NonNullable<NonNullable<Screens['EditProfile']>['type']>;

type Others = {
  sponsor?: SponsorInfo;
  exhibitor?: ExhibitorInfo;
  speaker?: SpeakerRecord & {formsettings?: FormSettingsRecord};
};

/** The fields of each profile with their stored answers. */
const formOf = {
  personal: (user: UserRecord, form: FormFieldRecord[] | undefined, isOnePage: boolean, hasSection: boolean) =>
    joinFields(getAdditionaFields(user, isOnePage, hasSection), form ?? [], getUserPrivateFiles(user)),
  sponsor: (sponsor: SponsorInfo, isOnePage: boolean, hasSection: boolean) =>
    joinFields(
      getSponsorAdditionalFields(sponsor as SponsorProfile, isOnePage, hasSection),
      parseJson<FormFieldRecord[]>(sponsor.responses) ?? [],
    ),
  exhibitor: (exhibitor: ExhibitorInfo, isOnePage: boolean, hasSection: boolean) =>
    joinFields(
      getExhibitorAdditionalFields(exhibitor, isOnePage, hasSection),
      parseJson<FormFieldRecord[]>(exhibitor.responses) ?? [],
    ),
};

const selHasSpeakerChat = (state: RootState) => Boolean(selEventSettings(state)?.allowspeakerchat);

/**
 * The form as it is stored by now: several people look after the profile of a company, and organisers correct those of
 * everybody. Nothing when it doesn't come.
 */
export async function fetchStoredForm(
  {profiletype, id, formsettings}: ProfileFormTabRecord,
  hasSection: boolean,
): Promise<FormFieldRecord[] | undefined> {
  const isOnePage = isSinglePage(formsettings, hasSection);
  if (profiletype === 'exhibitor') {
    const exhibitor = (await fetchSingleExhibitor(id, true))?.obj;
    return exhibitor && formOf.exhibitor(exhibitor, isOnePage, hasSection);
  }
  if (profiletype === 'sponsor') {
    const sponsor = (await fetchSingleSponsor(id, true))?.obj;
    return sponsor && formOf.sponsor(sponsor, isOnePage, hasSection);
  }
  if (profiletype === 'speaker') {
    const speaker = await fetchSingleSpeaker(id, true);
    return speaker && getSpeakerFields(speaker, true, hasSection, selHasSpeakerChat(store.getState()));
  }
  const newest = await fetchUserProfile(id);
  if (!newest) return undefined;
  await store.dispatch(updateUserInfo(newest));
  const user = selUserInfo(store.getState());
  return user && formOf.personal(user, selProfileForm(store.getState()), isOnePage, hasSection);
}

/** The profiles that the user owns, each with its form. Those beside the own one are fetched when the screen opens. */
export function useProfileTabs(type: Type) {
  const user = useAppSelector(selUserInfo);
  const form = useAppSelector(selProfileForm);
  const allowSpeakerChat = useAppSelector(selHasSpeakerChat);
  const isWanted = (kind: Type) => type === 'all' || type === kind;
  const exhibitorid = (isWanted('exhibitor') && user?.exhibitoridfk) || 0;
  const sponsorid = (isWanted('sponsor') && user?.sponsoridfk) || 0;
  const speakerid = (isWanted('speaker') && user?.speakeridfk) || 0;
  const storedSpeaker = useAppSelector(state => selSpeakerById(state, {id: speakerid}));
  const [others, setOthers] = useState<Others>({});
  const [isLoading, setLoading] = useState(true);

  /** Tells whether all profiles came. Those that did not stay as they were. */
  const load = useCallback(async (): Promise<boolean> => {
    setLoading(true);
    const exhibitor = (await fetchSingleExhibitor(exhibitorid, true))?.obj;
    const sponsor = (await fetchSingleSponsor(sponsorid, true))?.obj;
    const speaker = await fetchSingleSpeaker(speakerid, true);
    setOthers(held => ({
      exhibitor: exhibitor ?? held.exhibitor,
      sponsor: sponsor ?? held.sponsor,
      speaker: speaker ?? held.speaker,
    }));
    setLoading(false);
    return (!exhibitorid || !!exhibitor) && (!sponsorid || !!sponsor) && (!speakerid || !!speaker);
  }, [exhibitorid, sponsorid, speakerid]);
  useEffect(() => void load(), [load]);

  const hasSection = form?.some(({key}) => key === 'section') ?? false;
  const speaker = others.speaker ?? storedSpeaker;
  const hasOwn = isWanted('attendee');
  // The fields bear texts of the app, so another language makes them anew.
  const texts = LanguageText.dynamic;
  const tabs = useMemo(() => {
    const {sponsor, exhibitor} = others;
    const found: ProfileFormTabRecord[] = [];
    const add = (
      tab: Pick<ProfileFormTabRecord, 'profiletype' | 'name' | 'id' | 'formsettings'>,
      join: (isOnePage: boolean) => FormFieldRecord[],
    ) => found.push({...tab, form: join(isSinglePage(tab.formsettings, hasSection))});

    if (hasOwn && user) {
      const formsettings = user.formsettings as FormSettingsRecord | undefined;
      add({profiletype: 'personal', name: texts.kPersonal, id: user.appuserid, formsettings}, isOnePage =>
        formOf.personal(user, form, isOnePage, hasSection),
      );
    }
    if (sponsor?.responses) {
      const {formsettings, sponsorid: id} = sponsor;
      add({profiletype: 'sponsor', name: texts.kSponsorText, id, formsettings}, isOnePage =>
        formOf.sponsor(sponsor, isOnePage, hasSection),
      );
    }
    if (exhibitor?.responses) {
      const {formsettings, exhibitorid: id} = exhibitor;
      add({profiletype: 'exhibitor', name: texts.kExhibitorText, id, formsettings}, isOnePage =>
        formOf.exhibitor(exhibitor, isOnePage, hasSection),
      );
    }
    if (speaker) {
      // Its fields have no sections, so it is always a single page.
      const settings: FormSettingsRecord = {...others.speaker?.formsettings, formlayout: 'singlepage'};
      add({profiletype: 'speaker', name: texts.kSpeakerText, id: speaker.speakerid, formsettings: settings}, () =>
        getSpeakerFields(speaker, true, hasSection, allowSpeakerChat),
      );
    }
    return found;
  }, [texts, user, form, hasOwn, others, speaker, hasSection, allowSpeakerChat]);

  // There is something to load beside the own profile.
  const hasOthers = Boolean(exhibitorid || sponsorid || speakerid);
  return {tabs, hasSection, hasOthers, isLoading, load};
}
