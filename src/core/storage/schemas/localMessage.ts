import {toLocalDateTime, toMySqlDateTime} from '@/core/common/dates';
import {dayjs} from '@/core/common/dayjs';

/**
 * What every message made on this device starts with. Its local id lies far above those of the back end, so that unsent
 * messages show as the newest.
 */
export function localMessage() {
  const now = dayjs();
  const [senddate = '', sendtime = ''] = toLocalDateTime(now, 'DD MMM, YYYY|hh:mm a').split('|');
  return {localId: now.valueOf() * 10000, sentAt: toMySqlDateTime(now), senddate, sendtime};
}
