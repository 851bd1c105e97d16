/*
 * Looks a speaker up by id in the store and draws the card, or nothing while none is found.
 */
import {selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {SpeakerCard} from './SpeakerCard';

export function SpeakerStripCard({id}: {id: number}) {
  const speaker = useAppSelector(state => selSpeakerById(state, {id}));
  return speaker ? <SpeakerCard item={speaker} height={210} overlay /> : null;
}
