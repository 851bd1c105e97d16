/*
 * Gathers the card designs for the user's groups together with the records that fill them.
 * Selectors supply the user, event, speaker, sessions and interests, while company rows are read
 * live from storage, with detail fetches requested beside them unless a type is given. The chosen
 * place picks one session, which goes into the sources with the rest.
 */
import {useMemo, useState} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {fetchExhibitorDetails, fetchSponsorDetails} from '@/features/exhibitors/storeCompany';
import {selSessionTags} from '@/state/appEvent/appEventSelectors';
import {selSpeakerById, selSpeakerSession} from '@/state/appOther/appOtherSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {type CardDesign, loadDesignerTemplates} from './loadDesignerTemplates';
import {type CardSources} from './resolveLayerText';

/** The cards that the organisers have designed for the user, with what fills them. */
export function useDesignedCards(type?: 'badge') {
  const user = useAppSelector(selUserInfo);
  const event = useAppSelector(state => state.appEvent.eventInfo);
  const categories = useAppSelector(state => state.appEvent.userCategories);
  const {speakeridfk, exhibitoridfk = 0, sponsoridfk = 0} = user ?? {};
  const usercategory = user?.usercategory ?? '';
  const speaker = useAppSelector(state => selSpeakerById(state, {id: speakeridfk}));
  const sessions = useAppSelector(state => selSpeakerSession(state, {speakerid: speakeridfk}));
  const tags = user?.userinterests_by_appuserid?.map(({interestid}) => interestid).join();
  const interests = useAppSelector(state => selSessionTags(state, {tags}));
  const exhibitor = useLiveRow(ExhibitorModel, exhibitoridfk);
  const sponsor = useLiveRow(SponsorModel, sponsoridfk);
  // With a type, or with an id of 0, `useAnswer` gets false in place of the fetch.
  useAnswer(!type && !!exhibitoridfk && fetchExhibitorDetails, [exhibitoridfk]);
  useAnswer(!type && !!sponsoridfk && fetchSponsorDetails, [sponsoridfk]);
  const [place, choosePlace] = useState(0);

  const speakerGroup = categories.find(category => category.type === 'speaker')?.id;
  // Empty parts, zeros and non-numbers drop out: "3,,7" gives [3, 7], and a user without a
  // category gives [].
  const groupids = usercategory.split(',').map(Number).filter(Boolean);
  const {value: loaded, isLoading, ask: load} = useAnswer(loadDesignerTemplates, [type, groupids]);
  const isForSpeakers = ({groupid}: CardDesign) => type !== 'badge' && groupid === speakerGroup;
  // Designs for speakers come first, and each half keeps its loaded order. For badges none counts
  // as a speaker's, so the order stays as loaded.
  const designs = loaded && [...loaded.filter(isForSpeakers), ...loaded.filter(design => !isForSpeakers(design))];

  // Undefined when the speaker has no sessions.
  const session = sessions[place];
  const sources = useMemo(
    (): CardSources => ({user, event, speaker, session, exhibitor, sponsor, interests, categories}),
    [user, event, speaker, session, exhibitor, sponsor, interests, categories],
  );
  return {designs, isLoading, sources, sessions, place, choosePlace, load};
}
