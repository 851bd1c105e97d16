/*
 * Lists the videos of a session under a heading, one cell each. The heading goes away together
 * with the cells when there are no videos or the access settings forbid them.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {ExhibitorSection} from '@/features/exhibitors/components/ExhibitorSection';
import {selHasPollFeature} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {SessionVideoCell} from './SessionVideoCell';

/** The videos of a session, unless the user's group may not see them. */
export function SessionVideos({session}: {session: SessionRecord}) {
  // Looked up for the tab that the session belongs to.
  const access = useAppSelector(state => selHasPollFeature(state, {menu: 'polls', apptabid: session.apptabid}));
  const videos = Common.arrSessionVideos(session);
  // Only an explicit false hides the videos: without an access record, or without a value in it,
  // they are shown.
  if (videos.length === 0 || !(access?.sessionlivestream ?? true)) return null;
  return (
    <>
      <ExhibitorSection title={LanguageText.dynamic.kLiveSessionText} />
      {videos.map((video, place) => (
        <SessionVideoCell
          key={video.videokey}
          session={session}
          videodic={video}
          showDivider={place < videos.length - 1}
        />
      ))}
    </>
  );
}
