/*
 * Looks up a session's speakers by their ids and lists them in a titled card, where a touch opens
 * a speaker's details. Without any speaker found, the card and its title are left out.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SectionCard} from '@/features/exhibitors/components/SectionCard';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {useSpeakerDetails} from '../useSpeakerDetails';
import {SessionSpeaker} from './SessionSpeaker';

/** Who speaks in a session. */
export function SessionSpeakerList({speakerids}: {speakerids: number[] | null | undefined}) {
  const speakers = useAppSelector(state => selSpeakerList(state, {type: 'speaker', linkedIds: speakerids ?? []}));
  const {openSpeakerDetails} = useSpeakerDetails();
  // This counts the records found, not the ids given. It stands after the hooks, which must run on
  // every render.
  if (speakers.length === 0) return null;
  return (
    <SectionCard title={LanguageText.dynamic.kSessionSpeakerText}>
      {speakers.map((speaker, place) => (
        <SessionSpeaker
          key={speaker.speakerid}
          speaker={speaker}
          hasDivider={place < speakers.length - 1}
          onPress={openSpeakerDetails}
        />
      ))}
    </SectionCard>
  );
}
