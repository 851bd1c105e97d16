/*
 * Lists a speaker's sessions as rows in a titled section and passes each press on with its
 * session.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {SpeakerSection} from './SpeakerSection';
import {SpeakerSessionRow} from './SpeakerSessionRow';

type SpeakerSessionProps = {sessionList: SessionRecord[]; onPress: (session: SessionRecord) => void};

/** Where to hear a speaker. */
export function SpeakerSession({sessionList, onPress}: SpeakerSessionProps) {
  // Without this an empty list would still draw the divider and the title.
  if (sessionList.length === 0) return null;
  return (
    <SpeakerSection title={LanguageText.dynamic.kSessionsText}>
      {sessionList.map(session => (
        <SpeakerSessionRow key={session.sessionid} session={session} onPress={onPress} />
      ))}
    </SpeakerSection>
  );
}
