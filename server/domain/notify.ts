import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';

/** The app has a sentence for each type. */
type Notice = Partial<Row<'notifications'>> & {type: string};

/** Tells somebody of the caller's act. Nobody is told of their own. */
export function notify(call: Call, sentto: number | null | undefined, notice: Notice): void {
  if (!sentto || sentto === call.me) return;
  call.db.notifications.insert({
    eventid: call.eventid,
    sentto,
    issent: 1,
    createdby: call.me,
    postedbyuserid: call.me,
    postedbyusername: call.user.username,
    postedbyusernetworking: call.user.isnetworking,
    ...notice,
  });
}
