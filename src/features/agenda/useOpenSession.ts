import {useEffect, useState} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selSessionById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/**
 * The session as it stands now. The record that the screen was opened with counts until the organisers change the
 * schedule; once they have taken the session out of it, the page says so and closes.
 */
export function useOpenSession(given: SessionRecord): SessionRecord | undefined {
  const {goBack} = useRootNavigation();
  const stored = useAppSelector(state => selSessionById(state, {id: given.sessionid}));
  const hasSchedule = useAppSelector(state => Boolean(state.appOther.schedules[given.apptabid]?.length));
  const [opened, setOpened] = useState({given, stored});
  if (opened.given !== given) setOpened({given, stored});

  // A schedule that is empty as a whole was left, or is being loaded.
  const isGone = !stored && opened.stored !== undefined && hasSchedule;
  useEffect(() => {
    if (!isGone) return;
    goBack();
    SKToastMsg.showToast({title: Common.composeNotFoundText(LanguageText.dynamic.kSessionText).title, type: 'error'});
  }, [isGone, goBack]);

  if (isGone) return undefined;
  return stored && stored !== opened.stored ? stored : given;
}
