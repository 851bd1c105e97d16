/*
 * Lets a name be corrected in a popup and saves it twice: first in the kiosk's own database, then
 * through the profile update to the back end. A changed name has to get past the kiosk passcode
 * before either is written. The full name is split into first and last name on the way, and both
 * copies get the same parts.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type KioskUser} from '@/core/records/kioskRecords';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {updateAttendeeProfileInfo} from '@/state/operations/profileOperations';
import {showInputPopup} from '@/ui/popups/showInputPopup';
import {findKioskUserById, recordOf} from './kioskUsers';
import {askForKioskPasscode} from './showPasscodePopup';
import {strangersTyping} from './strangersTyping';

type Names = Record<'username' | 'firstname' | 'lastname', string>;

/** Changes the kiosk's own copy. A part of the name that the attendee never had stays empty. */
function updateKioskUserName({appuserid, metadata}: KioskUser, names: Names): void {
  // The metadata holds a second copy of the names as JSON, so it is rebuilt along with the
  // username column. With a record that has no lastname, renaming to "Ana Maria Lee" sets username
  // and firstname there and leaves lastname out.
  const record = recordOf({metadata});
  const given = Object.entries(names).filter(([name]) => record[name as keyof Names]);
  const changed = {...record, ...Object.fromEntries(given)};
  updateRealmObjectWithID(KioskUserModel, appuserid, {username: names.username, metadata: JSON.stringify(changed)});
}

/** Lets the staff correct a name before the badge is made. */
export function renameAttendee({userid}: {userid: number}): void {
  const attendee = findKioskUserById(userid);
  if (!attendee) return;
  const save = async (text: string) => {
    // Comes before the passcode, so that pressing the button without a change asks for nothing.
    if (text === attendee.username) return;
    if (!(await askForKioskPasscode('kEnterKioskPasscodeToSave'))) return;
    // The first word is the first name and the rest the last name: " Ana  Maria Lee" gives "Ana",
    // "Maria Lee" and the username "Ana Maria Lee", with single spaces.
    const [firstname, ...rest] = text.trim().split(/\s+/);
    const names = {username: [firstname, ...rest].join(' '), firstname, lastname: rest.join(' ')};
    updateKioskUserName(attendee, names);
    // Not awaited: the kiosk already shows the new name, whatever becomes of this request.
    void updateAttendeeProfileInfo({...names, appuserid: userid});
  };
  const {kUpdateAttendeeName, kName, kUpdate} = LanguageText.dynamic;
  showInputPopup({
    id: `name ${userid}`,
    title: kUpdateAttendeeName,
    placeholder: kName,
    btnText: kUpdate,
    value: attendee.username,
    typing: strangersTyping,
    onPress: text => void save(text),
  });
}
