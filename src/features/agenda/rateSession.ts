/*
 * Decides when a session opens for rating and either shows the form, shows a toast with the
 * opening time, or does nothing. rateSession asks ratingOpensAt first and looks at the form only
 * once the time has come.
 */
import {type Dayjs} from 'dayjs';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {type RatingFormRecord} from '@/core/records/formRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {SessionRating} from './components/SessionRating';

type Times = Pick<SessionRecord, 'starttime_gmt' | 'endtime_gmt'>;

/** From when on a session can be rated, by the event's setting. Nothing when the setting says nothing. */
export function ratingOpensAt(setting: string | undefined, {starttime_gmt, endtime_gmt}: Times): Dayjs | undefined {
  const end = dayjs.utc(endtime_gmt);
  switch (setting) {
    case 'anytime':
      return dayjs.utc(0);
    case 'begin':
      return dayjs.utc(starttime_gmt);
    case 'after_session':
      return end;
    default: {
      // Such as "15_minutes", counted back from the end.
      const minutes = Number(setting?.split('_')[0] || undefined);
      return Number.isNaN(minutes) ? undefined : end.subtract(minutes, 'minute');
    }
  }
}

type RatingRequest = {
  session: SessionRecord;
  setting: string | undefined;
  ratingForm: RatingFormRecord | undefined;
  onRated: () => void;
};

/** Lets the user rate a session, or says from when on that is possible. */
export function rateSession({session, setting, ratingForm, onRated}: RatingRequest): void {
  const opening = ratingOpensAt(setting, session);
  if (!opening) return;
  // An opening time equal to now already counts as open.
  if (opening.valueOf() > Date.now()) {
    // The opening is in UTC, so it is turned into local time for the message.
    const RATING_TIME = Common.toLocalDateTime(opening.format('YYYY-MM-DD HH:mm:ss'), 'lll');
    const title = fillText(LanguageText.dynamic.kRatingNotStarted, {RATING_TIME});
    return SKToastMsg.showToast({title, type: 'warning'});
  }
  if (!ratingForm?.formjson) return;
  // Reads id only when called, by which time the line below has assigned it.
  const close = () => ScreenOverlayManager.close(id);
  const id = ScreenOverlayManager.showCustomComponent(
    SessionRating,
    {
      session,
      ratingForm,
      onClose: close,
      // The overlay is closed before the caller hears of the rating.
      onSubmit: () => {
        close();
        onRated();
      },
    },
    true,
    {justifyContent: 'flex-end', enableDragToDismiss: false, label: LanguageText.dynamic.kHowWasTheSession},
  );
}
