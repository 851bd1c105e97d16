import {type FloatingOption} from '@/core/records/deviceRecords';
import {type MenuTabRecord, type UserAccessRecord, type UserFeatureRecord} from '@/core/records/eventRecords';
import {type TabRow} from './setupRecords';

const isStored = (tab: TabRow | MenuTabRecord): tab is MenuTabRecord => 'tabid' in tab;

function toMenuTab(row: TabRow): MenuTabRecord {
  return {
    tabid: row.apptabid as number,
    name: row.displaytabname ?? '',
    backgroundimages: row.backgroundimages,
    iconimagepath: row.iconimagepath,
    dark_iconimagepath: row.dark_iconimagepath,
    quicklinkicon: row.quicklinkicon,
    dark_quicklinkicon: row.dark_quicklinkicon,
    quicklinkorder: row.quicklinkorder,
    taborder: row.taborder as number,
    type: row.tabslected ?? '',
  };
}

/** What a menu tab adds to the floating button. A user without an access map may do everything. */
function optionsOf(
  {tabid, type}: MenuTabRecord,
  access: UserAccessRecord | null | undefined,
  features: UserFeatureRecord | undefined,
): FloatingOption[] {
  const options: FloatingOption[] = [];
  if (type === 'schedule' && (!access || `${tabid}` in access)) options.push('agenda');
  if (type === 'social' && (!access || access[`${tabid}`]?.add_social)) options.push('post');
  if (type === 'users' && features?.notes) options.push('note');
  if (type === 'users' && (!access || access.meeting)) options.push('agenda');
  if (type === 'scan' && (!access || access.scanning)) options.push('qr');
  return options;
}

/** Makes the event's menu out of the back end's tabs, or takes the menu as it is, and says what the floating button offers. */
export function getModifiedTabs(
  rows: readonly (TabRow | MenuTabRecord)[] | null | undefined,
  access?: UserAccessRecord | null,
  features?: UserFeatureRecord,
): {floatingOptions: Set<FloatingOption>; tabs?: MenuTabRecord[]} {
  const tabs = rows?.map(row => (isStored(row) ? row : toMenuTab(row)));
  return {floatingOptions: new Set(tabs?.flatMap(tab => optionsOf(tab, access, features))), tabs};
}
