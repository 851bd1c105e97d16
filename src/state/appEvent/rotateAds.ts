import {Common} from '@/core/common/Common';
import {type AdRecord, type EventSettingsRecord} from '@/core/records/eventRecords';

/** The advertisements of one place as the event wants them there: all in turn, mixed anew, or a single one. */
export function rotateAds(
  ads: AdRecord[],
  rotation: EventSettingsRecord['advertisment_settings']['adrotation'],
): AdRecord[] {
  if (rotation === 'random_rotation') return Common.shuffleArray(ads);
  if (rotation !== 'single_random') return ads;
  const ad = Common.pickRandom(ads);
  return ad ? [ad] : [];
}
