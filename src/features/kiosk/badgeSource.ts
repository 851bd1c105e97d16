import {type KioskUser} from '@/core/records/kioskRecords';
import {store} from '@/state/store';
import {chooseDesign} from './badgeDesign';
import {recordOf} from './kioskUsers';

/** What an attendee's badge is made from; nothing without a design for it. */
export function badgeSource(row: KioskUser) {
  const record = recordOf(row);
  const design = chooseDesign(store.getState().appOther.badgetemplates ?? [], record.usercategory);
  if (!design?.template) return undefined;
  const {template, ...badgeTemplate} = design;
  // A photo taken at the kiosk stands in the row alone.
  return {record: {...record, profileurl: row.profileurl || record.profileurl}, template, badgeTemplate};
}
