/*
 * Turns the records of a user's own, sponsor, exhibitor and speaker profiles into editable forms.
 * The hook takes the ids from the stored user, asks for the matching records and builds one tab
 * for each profile at hand. The standalone function fetches one profile again and gives its form
 * outside of React, reading the store directly. Both go through the same table of builders, so a
 * shown form and a newly fetched one are put together by the same rules.
 */
import {useMemo} from 'react';

import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {parseJson} from '@/core/common/parseJson';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {type Screens} from '@/core/navigation/routes';
import {type FormFieldRecord} from '@/core/records/formRecords';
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
import {joinFields, type ProfileFormTabRecord} from './profileForm';

type Type = NonNullable<NonNullable<Screens['EditProfile']>['type']>;

/**
 * Answers are kept as JSON text. Where parsing yields nothing, the list is empty, so the fields
 * are still joined, only without answers.
 */
const answersOf = ({responses}: {responses?: string | null}) => parseJson<FormFieldRecord[]>(responses) ?? [];

/** The fields of each profile with their stored answers. Only with sections in the user's own form has any form steps. */
const formOf = {
  // The personal form comes as an argument because it lies in the store apart from the user,
  // whereas company records carry theirs in responses.
  personal: (user: UserRecord, form: FormFieldRecord[] | undefined, hasSections: boolean) =>
    joinFields(getAdditionaFields(user, hasSections), form ?? [], getUserPrivateFiles(user)),
  sponsor: (sponsor: SponsorInfo, hasSections: boolean) =>
    joinFields(getSponsorAdditionalFields(sponsor as SponsorProfile, hasSections), answersOf(sponsor)),
  exhibitor: (exhibitor: ExhibitorInfo, hasSections: boolean) =>
    joinFields(getExhibitorAdditionalFields(exhibitor, hasSections), answersOf(exhibitor)),
  speaker: getSpeakerFields,
};

/**
 * One entry with the key 'section' is enough. A form that isn't in the store counts as having
 * none.
 */
const selHasSections = (state: RootState) => selProfileForm(state)?.some(({key}) => key === 'section') ?? false;
const selHasSpeakerChat = (state: RootState) => Boolean(selEventSettings(state)?.allowspeakerchat);

/**
 * The form as it is stored by now: several people look after the profile of a company, and organisers correct those of
 * everybody. Nothing when it doesn't come.
 */
export async function fetchStoredForm({profiletype, id}: ProfileFormTabRecord): Promise<FormFieldRecord[] | undefined> {
  // Companies and speakers need only settings from this snapshot. The personal branch changes the
  // store and must therefore read it again.
  const state = store.getState();
  if (profiletype === 'exhibitor') {
    const exhibitor = (await fetchSingleExhibitor(id, true))?.obj;
    return exhibitor && formOf.exhibitor(exhibitor, selHasSections(state));
  }
  if (profiletype === 'sponsor') {
    const sponsor = (await fetchSingleSponsor(id, true))?.obj;
    return sponsor && formOf.sponsor(sponsor, selHasSections(state));
  }
  if (profiletype === 'speaker') {
    const speaker = await fetchSingleSpeaker(id, true);
    return speaker && formOf.speaker(speaker, selHasSpeakerChat(state));
  }
  // Whatever is not a company or speaker is taken as the personal profile.
  const newest = await fetchUserProfile(id);
  if (!newest) return undefined;
  // The update has to finish before the store is read below, since the form is built from the
  // stored user and not from the fetched record.
  await store.dispatch(updateUserInfo(newest));
  const changed = store.getState();
  const user = selUserInfo(changed);
  return user && formOf.personal(user, selProfileForm(changed), selHasSections(changed));
}

/** The profiles that the user owns, each with its form. Those beside the own one are fetched when the screen opens. */
export function useProfileTabs(type: Type) {
  const user = useAppSelector(selUserInfo);
  const form = useAppSelector(selProfileForm);
  const allowSpeakerChat = useAppSelector(selHasSpeakerChat);
  // With 'sponsor' as type, a user who has sponsoridfk 12 gets sponsorid 12 and 0 for the other
  // two, even if they own those profiles too.
  const isWanted = (kind: Type) => type === 'all' || type === kind;
  // 0 means not wanted or not owned, and it switches off the request for that profile.
  const exhibitorid = (isWanted('exhibitor') && user?.exhibitoridfk) || 0;
  const sponsorid = (isWanted('sponsor') && user?.sponsoridfk) || 0;
  const speakerid = (isWanted('speaker') && user?.speakeridfk) || 0;
  const storedSpeaker = useAppSelector(state => selSpeakerById(state, {id: speakerid}));
  // Hooks must run in the same order on each render, so an unneeded request is passed as false
  // instead of being skipped.
  const ofExhibitor = useAnswer(!!exhibitorid && fetchSingleExhibitor, [exhibitorid, true]);
  const ofSponsor = useAnswer(!!sponsorid && fetchSingleSponsor, [sponsorid, true]);
  const ofSpeaker = useAnswer(!!speakerid && fetchSingleSpeaker, [speakerid, true]);
  const exhibitor = ofExhibitor.value?.obj;
  const sponsor = ofSponsor.value?.obj;
  // A speaker already in the store fills the tab until the fetched one takes its place.
  const speaker = ofSpeaker.value ?? storedSpeaker;

  /** Tells whether all profiles came. Those that did not stay as they were. */
  const load = async (): Promise<boolean> => {
    // The order must match the ids in the next line, which are paired with the answers by
    // position.
    const answers = await Promise.all([ofExhibitor.ask(), ofSponsor.ask(), ofSpeaker.ask()]);
    // An id of 0 passes without an answer. With the ids 0, 12 and 7 and an answer for 12 alone,
    // the third fails and the result is false.
    return [exhibitorid, sponsorid, speakerid].every((id, place) => !id || !!answers[place]);
  };

  const hasSections = useAppSelector(selHasSections);
  // The route calls the own profile 'attendee', while its tab bears the type 'personal'.
  const hasOwn = isWanted('attendee');
  // The fields bear texts of the app, so another language makes them anew.
  const texts = LanguageText.dynamic;
  const tabs = useMemo(() => {
    // The order of the pushes is the order of the tabs.
    const found: ProfileFormTabRecord[] = [];
    if (hasOwn && user) {
      const fields = formOf.personal(user, form, hasSections);
      found.push({profiletype: 'personal', name: texts.kPersonal, id: user.appuserid, form: fields});
    }
    // A company gets a tab only once its record is there and has responses. A null or empty text
    // leaves the tab out.
    if (sponsor?.responses) {
      const fields = formOf.sponsor(sponsor, hasSections);
      found.push({profiletype: 'sponsor', name: texts.kSponsorText, id: sponsor.sponsorid, form: fields});
    }
    if (exhibitor?.responses) {
      const fields = formOf.exhibitor(exhibitor, hasSections);
      found.push({profiletype: 'exhibitor', name: texts.kExhibitorText, id: exhibitor.exhibitorid, form: fields});
    }
    // A speaker needs no responses, since its fields are built from the record and the chat
    // setting alone.
    if (speaker) {
      const fields = formOf.speaker(speaker, allowSpeakerChat);
      found.push({profiletype: 'speaker', name: texts.kSpeakerText, id: speaker.speakerid, form: fields});
    }
    return found;
  }, [texts, user, form, hasOwn, exhibitor, sponsor, speaker, hasSections, allowSpeakerChat]);

  return {
    tabs,
    /** There is something to load beside the own profile. */
    hasOthers: Boolean(exhibitorid || sponsorid || speakerid),
    isLoading: ofExhibitor.isLoading || ofSponsor.isLoading || ofSpeaker.isLoading,
    load,
  };
}
