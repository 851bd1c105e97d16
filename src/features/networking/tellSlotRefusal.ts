import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type MeetingRequestOptionsRecord} from '@/core/records/meetingRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {showNoAnswer} from '@/state/operations/showError';

/** Says why a meeting could not be booked or answered. Without a network that is no fault of the chosen time. */
export function tellSlotRefusal(reason: string, other?: MeetingRequestOptionsRecord): void {
  if (!reason && !NetworkAPI.userAccess.isConnected) return showNoAnswer();
  const {kMeetingCapacityReached, kMeetingSlotNotAvailable} = LanguageText.dynamic;
  const isFull = other?.public && reason === 'no_capacity';
  SKToastMsg.showToast({title: isFull ? kMeetingCapacityReached : kMeetingSlotNotAvailable, type: 'error'});
}
