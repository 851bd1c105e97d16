import {type UserRecord} from '@/core/records/userRecords';
import {updateAttendee} from '@/state/appAttendees/appAttendeesSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {createOperation} from '@/state/createOperation';

/** Takes over the signed-in user's changed record, also into the attendee directory. */
export const updateUserInfo = createOperation('updateUserInfo', (user: UserRecord, {dispatch}) => {
  dispatch(updateCurrentUserInfo(user));
  dispatch(updateAttendee({appuserid: user.appuserid, info: user}));
});
