/*
 * Hands a session's documents to the shared Files list, tied to the session by its id.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {Files} from '@/features/exhibitors/components/Files';

/** The documents of a session. */
export function SessionFiles({session}: {session: SessionRecord}) {
  // Empty entries are dropped first, so none of them becomes a mediafile without content.
  const files = Common.arrSessionFiles(session).filter(Boolean);
  return (
    <Files
      label={LanguageText.dynamic.kSessionFilesText}
      value={files.map(mediafile => ({mediafile}))}
      screen="schedules"
      associatedid={session.sessionid}
    />
  );
}
