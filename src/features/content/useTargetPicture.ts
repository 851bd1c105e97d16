/*
 * Turns the redirect of a message into at most one real id, looks it up among speakers, news,
 * exhibitors and sponsors, and returns the picture found.
 */
import {type NotificationRecord} from '@/core/records/userRecords';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {selNewsById, selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';

/** The server path of a picture of what an organiser's message leads to. */
export function useTargetPicture({type, redirectto, redirectvalue}: NotificationRecord): string | undefined {
  // Hooks must run on every render, so a kind that does not match looks up 0 instead of being
  // skipped. An outreach to speaker '12' gives 12 for the speaker and 0 for the other three; a
  // value that is no number gives 0 too.
  const idFor = (kind: string) => (type === 'outreach' && redirectto === kind ? Number(redirectvalue) || 0 : 0);
  const speaker = useAppSelector(state => selSpeakerById(state, {id: idFor('speaker')}));
  const news = useAppSelector(state => selNewsById(state, {id: idFor('news')}));
  const exhibitor = useLiveRow(ExhibitorModel, idFor('exhibitor'));
  const sponsor = useLiveRow(SponsorModel, idFor('sponsor'));
  // An empty path counts as no picture, and exhibitors and sponsors count only while they are
  // active.
  return (
    speaker?.profileimage ||
    news?.newsimage ||
    (exhibitor?.isactive && exhibitor.profileimage) ||
    (sponsor?.isactive && sponsor.logoimgpath) ||
    undefined
  );
}
