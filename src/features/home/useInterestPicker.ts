import {useCallback, useEffect, useRef, useState} from 'react';

import {type InterestRecord} from '@/core/records/eventRecords';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {fetchSuggestedContacts} from '@/state/appUser/appUserThunks';
import {logGamification} from '@/state/gamification/logGamification';
import {useAppDispatch} from '@/state/hooks';
import {addUserInterest, removeUserInterest} from '@/state/operations/profileOperations';

const HIDE_AFTER = 5000;

/** What the back end has of an interest, and the change that it is being sent. */
type Sent = {isSaved: boolean; change: Promise<void>};

/** Lets the user add interests to the profile. Some time after the last one there is nothing more to do. */
export function useInterestPicker() {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<readonly InterestRecord[]>([]);
  const [isDone, setDone] = useState(false);
  const sent = useRef(new Map<number, Sent>());
  const running = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const hide = () => {
    LayoutAnimationUtil.animateEaseInOut(true);
    setDone(true);
  };
  const mark = (tag: InterestRecord, isOn: boolean) =>
    setChosen(former => [...former.filter(({interestid}) => interestid !== tag.interestid), ...(isOn ? [tag] : [])]);

  /** The changes of one interest go one after the other: a removal must not overtake its addition. */
  const toggle = useCallback(
    (tag: InterestRecord) => {
      const {interestid} = tag;
      const isOn = !chosen.some(other => other.interestid === interestid);
      mark(tag, isOn);
      clearTimeout(timer.current);

      const entry = sent.current.get(interestid) ?? {isSaved: false, change: Promise.resolve()};
      running.current++;
      const change = entry.change.then(async () => {
        const isTaken = await (isOn ? addUserInterest : removeUserInterest)(interestid);
        running.current--;
        if (isTaken) {
          entry.isSaved = isOn;
          // A slow answer can still be a refusal, so the time begins with the last one.
          if (!running.current) {
            timer.current = setTimeout(hide, HIDE_AFTER);
            // The people suggested further down share these interests.
            void dispatch(fetchSuggestedContacts());
          }
          logGamification('completeprofile', undefined, 'addinterest');
        } else if (entry.change === change) {
          // What was refused doesn't look saved, and can be tried again.
          mark(tag, entry.isSaved);
        }
      });
      entry.change = change;
      sent.current.set(interestid, entry);
    },
    [chosen, dispatch],
  );
  return {chosen, isDone, toggle};
}
