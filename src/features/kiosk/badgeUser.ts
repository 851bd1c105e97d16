/*
 * Gathers the texts and pictures that a badge can show for one attendee, each with a fallback so
 * that no placeholder is left undefined. The store is read at the start, and the only wait is for
 * the event's icon, which later badges share through the module's `icon`.
 */
import {Common} from '@/core/common/Common';
import {type KioskBadgeUserRecord} from '@/core/records/badgeRecords';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {files} from '@/platform/files';
import {selSessionTags} from '@/state/appEvent/appEventSelectors';
import {store} from '@/state/store';
import {createUserProfileData} from './createUserProfileData';

/** The event's icon stays the same while people wait, so it is read once, unless that fails. */
let icon: {address: string; content: Promise<string>} | undefined;

function readIcon(address: string | undefined): Promise<string> {
  // Without an address the kept icon stays untouched.
  if (!address) return Promise.resolve('');
  if (icon?.address !== address) {
    // This handler runs only after the assignment below, so a failed read leaves nothing kept and
    // the next badge tries again.
    const content = files.readBase64(address).catch(() => {
      // A new one can still be on its way.
      icon = undefined;
      return '';
    });
    // The promise is kept, not its content: a second badge begun during the read waits for the
    // same one.
    icon = {address, content};
  }
  return icon.content;
}

/** Everything that a badge can say about an attendee. Interests are separated by `joint`. */
export async function badgeUser(record: KioskAttendeeRecord, joint: string): Promise<KioskBadgeUserRecord> {
  const state = store.getState();
  const event = state.appEvent.eventInfo;
  const profile = createUserProfileData(record);
  const tags = record.userinterests_by_appuserid?.map(({interestid}) => interestid).join() ?? '';
  // Names separated by commas: "Press,Crew" gives the primary one "Press", while none gives "-"
  // for the whole and an empty primary one.
  const categories = record.usercategory_name ?? '';
  return {
    eventname: Common.parseCurrentLanguageContent(event?.eventname ?? ''),
    country: event?.country ?? '',
    eventicon: await readIcon(event?.imgpaths.icon),
    username: record.username ?? '',
    firstname: record.firstname ?? '',
    lastname: record.lastname ?? '',
    company: profile.institution ?? '',
    designation: record.jobtitle ?? profile.jobtitle ?? '',
    comesfrom: record.comesfrom ?? '',
    usercategory: categories || '-',
    userqrstring: record.userqrstring ?? '',
    email: record.email ?? '',
    externalqr: record.externalqr ?? '',
    userimage: record.profileurl ?? '',
    ticketaccess: (record.tickets_by_appuser_access ?? []).map(({ticketname}) => ticketname ?? '').join(', '),
    interests: selSessionTags(state, {tags})
      .map(({interest}) => Common.parseCurrentLanguageContent(interest))
      .join(joint),
    primarycategory: categories.split(',')[0],
  };
}
