import {Common} from '@/core/common/Common';

type Times = {starttime: number; endtime: number};

/** From when to when, on the clocks of the zone or else of the device. The times are unix seconds. */
export function meetingHours({starttime, endtime}: Times, zone: string | null | undefined): string {
  return `${Common.dateInTimezone(starttime * 1000, zone)} - ${Common.dateInTimezone(endtime * 1000, zone)}`;
}
