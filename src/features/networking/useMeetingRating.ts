import {useState} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {type MeetingRecord} from '@/core/records/userRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {SessionRating} from '@/features/agenda/components/SessionRating';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchMeetingRatingResponse} from '@/state/operations/surveyOperations';

type Rateable = {id: number; meeting: MeetingRecord | undefined; table: SessionRecord | undefined; hasBegun: boolean};

/** How the user rates a meeting that has begun. Without a form for it there is nothing to offer. */
export function useMeetingRating({id, meeting, table, hasBegun}: Rateable) {
  const formjson = useAppSelector(state => state.appOther.eventForms.meeting);
  const formid = useAppSelector(state => selEventSettings(state)?.meetingratingformid);
  const canRate = hasBegun && Boolean(formjson);
  const kind = meeting ? 'personal' : 'table';

  const {value: response, isLoading, hasFailed} = useAnswer(canRate && fetchMeetingRatingResponse, [id, kind]);
  const {runAlone} = useOneAtATime();
  /** The meeting that was rated here. */
  const [ratedId, setRatedId] = useState<number>();
  // Until the answer is there the meeting counts as rated: nobody is asked twice.
  const rated = isLoading || Boolean(response) || ratedId === id;

  const rate = async () => {
    // When the page could not hear of an earlier rating, it has to be looked for now.
    if (rated || (hasFailed && (await fetchMeetingRatingResponse(id, kind)))) {
      return SKToastMsg.showToast({title: LanguageText.dynamic.kAlreadyRatedMeeting, type: 'success'});
    }
    if (!formjson || formid === undefined) return undefined;
    const close = () => ScreenOverlayManager.close(overlay);
    const overlay = ScreenOverlayManager.showCustomComponent(
      SessionRating,
      {
        type: 'meeting',
        meeting,
        session: table,
        ratingForm: {formid, formjson},
        onClose: close,
        onSubmit: () => {
          close();
          setRatedId(id);
        },
      },
      true,
      {justifyContent: 'flex-end', enableDragToDismiss: false, label: LanguageText.dynamic.kRateThisMeetingText},
    );
    return undefined;
  };
  return {rated, rate: canRate ? () => void runAlone(rate) : undefined};
}
