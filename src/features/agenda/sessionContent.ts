import {type SessionRecord} from '@/core/records/contentRecords';
import {changesOf} from '@/state/forms/ownChanges';
import {type SessionContent} from '@/state/operations/sessionOperations';

export const videoSlots = [
  'videolink',
  'additionalvideo1',
  'additionalvideo2',
  'additionalvideo3',
  'additionalvideo4',
] as const;
export const fileSlots = ['file1', 'file2', 'file3', 'file4', 'file5'] as const;

/** What the editor of a session changes. */
export function contentOf(session: SessionRecord): SessionContent {
  const {title, description} = session;
  const slots = [...videoSlots, ...fileSlots].map(slot => [slot, session[slot]] as const);
  return {title, description, ...Object.fromEntries(slots)};
}

/** What the user changed, as it is to be stored beside what others have stored since the editor was opened. */
export function sessionChanges(
  opened: SessionContent,
  edited: SessionContent,
  newest: SessionContent,
): Partial<SessionContent> {
  const changes = changesOf(opened, edited, newest);
  for (const slots of [videoSlots, fileSlots]) {
    for (const slot of slots) {
      // Two speakers can have filled the same empty place.
      const isTaken = changes[slot] && !opened[slot] && newest[slot] && newest[slot] !== changes[slot];
      const free = isTaken && slots.find(other => !newest[other] && !(other in changes));
      if (!free) continue;
      changes[free] = changes[slot];
      delete changes[slot];
    }
  }
  return changes;
}
