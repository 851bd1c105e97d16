/*
 * Measures how long the programme takes to show another day, in the app's screen and in a plain
 * list under the same strip of days. Both read the sessions that storeProgramme puts into the
 * store, so that has to run before either is shown. changeDays shows a screen once and goes
 * through the days, and changeDay clicks a tab and waits for the first title of that day.
 */
import {type ComponentType, useState} from 'react';
import {Text, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {DateTab} from '@/features/agenda/components/DateTab';
import {Schedule} from '@/features/agenda/Schedule';
import {useScheduleInfo} from '@/features/agenda/useScheduleInfo';
import {setWindowWidth} from '@/state/appSettings/appSettingsSlice';
import {store} from '@/state/store';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {type Comparison} from './Comparison';
import {nextFrame, settle} from './moments';
import {storeProgramme, titleOf} from './programme';
import {show, TAB} from './stage';

/** That of most cards. */
const CARD_HEIGHT = 155;
/**
 * Each differs from the one before, and the first from day 0, on which the plain list opens; a
 * repeated day would find its title already there.
 */
const changes = [1, 2, 0, 2, 1, 0];

/** The floor: the same sessions as plain texts, in a list under the same strip of days. */
function PlainSchedule() {
  const {scheduleDates, scheduleList} = useScheduleInfo(`${TAB}`);
  const [day, setDay] = useState(0);
  return (
    <View style={CommonStyles.flexOne}>
      <DateTab daysOfEvent={scheduleDates} selectedIndex={day} onSelect={setDay} />
      <RecyclingList
        data={scheduleList[day].tracks.flatMap(track => track.sessions)}
        keyExtractor={({sessionid}) => `${sessionid}`}
        renderItem={({item}) => <Text style={{height: CARD_HEIGHT}}>{`${item.title}\n${item.location}`}</Text>}
      />
    </View>
  );
}

/**
 * Compares only the beginning, so a plain text that goes on with the hall matches too. The text
 * must not contain a double quote, which would end the XPath string.
 */
function isShown(text: string): boolean {
  const found = document.evaluate(`//*[starts-with(text(), "${text}")]`, document.body).iterateNext();
  return found instanceof Element && found.checkVisibility({visibilityProperty: true, opacityProperty: true});
}

/** From the touch of a day to the frame that shows its first session. */
async function changeDay(day: number): Promise<number> {
  // Only tabs with a digit count as days, since any other tab would shift the index.
  const tabs = [...document.querySelectorAll<HTMLElement>('[role=tab]')].filter(({textContent}) =>
    /\d/.test(textContent),
  );
  const start = performance.now();
  tabs[day].click();
  let time: number;
  // A frame's callback runs before that frame is painted, so the first check waits for the second
  // one.
  await nextFrame();
  do {
    await nextFrame();
    time = performance.now() - start;
  } while (!isShown(titleOf(day, 0, 0)));
  await settle();
  return time;
}

/** The mean time of a change of the day. */
async function changeDays(screen: ComponentType): Promise<number> {
  await show(screen);
  let sum = 0;
  for (const day of changes) sum += await changeDay(day);
  await show();
  return sum / changes.length;
}

export function scheduleDay(): Comparison {
  store.dispatch(setWindowWidth(window.innerWidth));
  storeProgramme();
  return {app: () => changeDays(Schedule), floor: () => changeDays(PlainSchedule)};
}
