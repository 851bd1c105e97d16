import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type KioskUser} from '@/core/records/kioskRecords';
import {updateAttendeeProfileInfo} from '@/state/operations/profileOperations';
import {showInputPopup} from '@/ui/popups/showInputPopup';
import {findKioskUserById} from './kioskUsers';
import {askForKioskPasscode} from './showPasscodePopup';
import {strangersTyping} from './strangersTyping';

type Rename = (attendee: KioskUser, username: string, firstname: string, lastname: string) => void;

/** Lets the staff correct a name before the badge is made. */
export function renameAttendee(appuserid: number, updateKioskUserName: Rename): void {
  const attendee = findKioskUserById(appuserid);
  if (!attendee) return;
  const save = async (text: string) => {
    if (text === attendee.username) return;
    if (!(await askForKioskPasscode('kEnterKioskPasscodeToSave'))) return;
    const [firstname, ...rest] = text.trim().split(/\s+/);
    const lastname = rest.join(' ');
    const username = [firstname, ...rest].join(' ');
    updateKioskUserName(attendee, username, firstname, lastname);
    void updateAttendeeProfileInfo({username, firstname, lastname, appuserid, eventid: EVENT_CONSTANTS.eventid});
  };
  const {kUpdateAttendeeName, kName, kUpdate} = LanguageText.dynamic;
  showInputPopup({
    title: kUpdateAttendeeName,
    placeholder: kName,
    btnText: kUpdate,
    value: attendee.username,
    typing: strangersTyping,
    onPress: text => void save(text),
  });
}
