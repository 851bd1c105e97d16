import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type PulsePostRecord} from '@/core/records/socialRecords';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {useAppSelector} from '@/state/hooks';

type StoryPoster = {
  /** 0 where the story speaks for somebody else than its author. */
  appuserid: number;
  name?: string;
  image?: string;
};

/** In whose name a story was posted. A company that the event doesn't show leaves it to the author. */
export function useStoryPoster(post: PulsePostRecord | undefined): StoryPoster {
  const {onbehalf, idbehalf, postedbyid = 0} = post ?? {};
  const icon = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.icon);
  const exhibitor = useLiveRow(ExhibitorModel, onbehalf === 'exhibitor' ? (idbehalf ?? 0) : 0);
  const sponsor = useLiveRow(SponsorModel, onbehalf === 'sponsor' ? (idbehalf ?? 0) : 0);
  if (onbehalf === 'host') return {appuserid: 0, name: LanguageText.dynamic.kEventHost, image: icon};
  const nameOf = (company: {name: string}) => Common.parseCurrentLanguageContent(company.name);
  if (exhibitor?.isactive) return {appuserid: 0, name: nameOf(exhibitor), image: exhibitor.profileimage ?? undefined};
  if (sponsor?.isactive) return {appuserid: 0, name: nameOf(sponsor), image: sponsor.logoimgpath ?? undefined};
  return {appuserid: postedbyid};
}
