import {parseJson} from '@/core/common/parseJson';

/** A picture that lies over the user's own. */
export type ProfileFrameRecord = {
  image: string;
  displayname?: string;
  /** Ids of user categories joined by ",", or "All". */
  group?: string | null;
};

/** The frames that the event offers to somebody of these categories. */
export function offeredFrames(setting: string | undefined, categoryIds: readonly string[]): ProfileFrameRecord[] {
  const frames = parseJson<ProfileFrameRecord[]>(setting);
  if (!Array.isArray(frames)) return [];
  return frames.filter(({group}) => {
    if (group === undefined) return true;
    if (typeof group !== 'string') return false;
    return group.includes('All') || group.split(',').some(id => categoryIds.includes(id));
  });
}
