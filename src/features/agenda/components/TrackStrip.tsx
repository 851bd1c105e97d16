/*
 * Shows a day's tracks as segments, with titles in the order of the tracks, so an index counts for
 * both.
 */
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type ScheduleTrackRecord} from '@/core/records/contentRecords';
import {memo} from '@/core/theme/memo';
import {trackTitle} from '@/features/agenda/scheduleTracks';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';

type TrackStripProps = {tracks: ScheduleTrackRecord[]; selectedIndex: number; onPress: (track: number) => void};

/** The tracks of a day. A day without tracks has no strip. */
export const TrackStrip = memo(function TrackStrip({tracks, selectedIndex, onPress}: TrackStripProps) {
  // One named track is enough for a strip, and a noTrack entry beside it then gets a segment too.
  if (!tracks.some(({trackname}) => trackname !== APP_CONFIGS.noTrack)) return null;
  const names = tracks.map(({trackname}) => trackTitle(trackname));
  return <ScrollableSegment data={names} selectedIndex={selectedIndex} onPress={onPress} />;
});
