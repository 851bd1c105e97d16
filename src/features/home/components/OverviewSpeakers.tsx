/*
 * Takes the speakers from the store and shows them as a strip of portrait cards.
 */
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SpeakerCard} from '@/features/agenda/components/SpeakerCard';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {type Section} from '../cards';
import {SectionStrip} from './SectionStrip';
import {portraitHeight} from './stripSizes';

export function OverviewSpeakers(section: Section) {
  const speakers = useAppSelector(state => selSpeakerList(state, {type: 'speaker'}));
  // The height comes from stripSizes, where the strips' card sizes are kept together, and the
  // card's own margin is switched off for use in a strip.
  return (
    <SectionStrip
      {...section}
      items={speakers}
      renderItem={speaker => (
        <SpeakerCard key={speaker.speakerid} item={speaker} height={portraitHeight} style={CommonStyles.noMargin} />
      )}
    />
  );
}
