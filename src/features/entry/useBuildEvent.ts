import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';

import {enterEvent} from '@/app/setup/enterEvent';
import {openEventSignIn} from '@/app/setup/openEventSignIn';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {languageFiles} from '@/core/language/languageFiles';
import {LanguageText} from '@/core/language/LanguageText';
import {type EventSearchRecord} from '@/core/records/eventRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {showAlert} from '@/core/ui/showAlert';
import {buildValue} from '@/platform/buildConfig';
import {eventBasedAppSetup} from '@/state/dictionaries/eventBasedAppSetup';
import {type EventSection} from './eventSections';
import {useLongWait} from './useLongWait';
import {useSearchEvent} from './useSearchEvent';

const SEARCH_AGAIN = 5000;

type Search = 'running' | 'missing' | 'found';

/** What the app was built for: one event, one group of events, or every event. */
function buildTarget() {
  const isGroup = Boolean(buildValue('MR_GROUP_ID'));
  return {isGroup, eventid: isGroup ? undefined : buildValue('MR_EVENT_ID')};
}

/** The one event that was found. An id is searched for like a name, so a name that holds the number is ruled out here. */
function onlyEvent(sections: EventSection<EventSearchRecord>[], wanted = ''): EventSearchRecord | undefined {
  const events = sections.flatMap(({data}) => data);
  const matches = /^\d+$/.test(wanted) ? events.filter(({eventid}) => eventid === Number(wanted)) : events;
  return matches.length === 1 ? matches[0] : undefined;
}

/** In a build for one event or one group of events: looks it up and takes the user there. */
export function useBuildEvent() {
  const {result, outcome, searchEvent} = useSearchEvent();
  const [{isGroup, eventid}] = useState(buildTarget);
  const [state, setState] = useState<Search>('running');
  const [isSigningIn, setSigningIn] = useState(false);
  const [isStuck, setStuck] = useLongWait(Boolean(eventid) && state === 'running');
  const alertId = useRef<string>(undefined);

  const search = useCallback(() => {
    if (isGroup) searchEvent('', true);
    else if (eventid) searchEvent(eventid);
  }, [eventid, isGroup, searchEvent]);

  useEffect(() => {
    const language = buildValue('DEFAULT_LANGUAGE') ?? 'en';
    const content = isGroup || eventid ? languageFiles[language]?.() : undefined;
    // The list of a group's events is English: turning the layout for the splash alone would never come to an end.
    if (content) void eventBasedAppSetup({language, content, applyRestart: !isGroup});
  }, [eventid, isGroup]);
  useEffect(search, [search]);

  const signIn = (row: EventSearchRecord) => {
    if (eventid) Events.trigger(EventNames.AppIsReady);
    setSigningIn(true);
    openEventSignIn(row, {disableBack: true});
  };

  const judge = useEffectEvent(() => {
    if (!outcome?.isAnswer) return setStuck(true);
    const event = onlyEvent(result, eventid);
    if (event) {
      setState('found');
      if (alertId.current) ScreenOverlayManager.hide(alertId.current);
      if (event.eventsettings_by_eventid?.[0]?.isloginmandatory) signIn(event);
      else void enterEvent(event);
    } else if (eventid && !alertId.current) {
      setState('missing');
      showAlert({title: LanguageText.onboardingNoEvent}, false, true);
      alertId.current = ScreenOverlayManager.shared.arrPopupIds.at(-1);
    }
  });
  useEffect(() => {
    if (outcome) judge();
  }, [outcome]);

  // The network may come back, and the organisers may publish the event any minute.
  const searchesOn = Boolean(eventid) && state !== 'found';
  useEffect(() => {
    if (!outcome || !searchesOn) return undefined;
    const timer = setTimeout(search, SEARCH_AGAIN);
    return () => clearTimeout(timer);
  }, [outcome, search, searchesOn]);

  return {
    /** The splash ends by the event, not by itself. */
    isHeld: Boolean(eventid) || isSigningIn,
    isStuck,
    retry: () => {
      setStuck(false);
      search();
    },
  };
}
