/*
 * Measures how fast a search answers, in the app's screens and in a plain list of the same names.
 * Each exported function stores its data first and passes the names to compareSearch, which
 * returns one run for the app and one for the floor. A run shows its screen once, types five texts
 * one after the other and lets the page settle between them. The names serve as the check as well:
 * type reads the visible texts and waits until those that are names all fit.
 */
import {type ComponentType, useState} from 'react';
import {Text, View} from 'react-native';

import {createRealmObjects} from '@/core/storage/database';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ExhibitorUI} from '@/features/exhibitors/ExhibitorUI';
import {GlobalSearch} from '@/features/home/GlobalSearch';
import {AttendeesList} from '@/features/networking/AttendeesList';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {store} from '@/state/store';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {type Comparison} from './Comparison';
import {exhibitorRows, EXHIBITORS} from './exhibitorRows';
import {nextFrame, settle} from './moments';
import {storeProgramme} from './programme';
import {show, TAB} from './stage';

const PEOPLE = 10_000;
const EXHIBITOR_TAB = 202;
const searches = ['1', '12', '123', '7', '78'];

/**
 * Mixes the order without repeating a name: of 5000, the first are 0, 2919 and 838. This works
 * while the count isn't a multiple of the prime 7919.
 */
const namesOf = (noun: string, count: number) =>
  Array.from({length: count}, (_, index) => `${noun} ${(index * 7919) % count}`);

/** Rows that wait to be used again lie out of sight. */
function isInView(element: Element): boolean {
  const {top, bottom} = element.getBoundingClientRect();
  return bottom > 0 && top < innerHeight;
}

/** Types as a user does, and gives the time until the list shows the names with the text and no others. */
async function type(text: string, names: Set<string>): Promise<number> {
  const field = document.querySelector('input') as HTMLInputElement;
  const start = performance.now();
  // React keeps track of values assigned to the field itself and would then ignore the event as no
  // change. The prototype's setter goes round that.
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
  field.dispatchEvent(new Event('input', {bubbles: true}));
  for (;;) {
    await nextFrame();
    // Keeps only texts that are names, so headings and labels don't disturb the check.
    const shown = [...document.querySelectorAll('[dir=auto]')]
      .filter(isInView)
      .map(({textContent}) => textContent)
      .filter(shownText => names.has(shownText));
    // An empty list is no answer yet. For "12", "Exhibitor 12" and "Exhibitor 3120" fit, while a
    // single "Exhibitor 7" in view means another frame of waiting.
    if (shown.length && shown.every(name => name.includes(text))) return performance.now() - start;
    if (performance.now() - start > 20_000) throw new Error(`The list did not answer "${text}"`);
  }
}

interface Search {
  names: string[];
  Screen: ComponentType;
  rowHeight: number;
  /** What stands before the digits that are typed. */
  start?: string;
  /** The screen answers each letter at once, not after a short pause in typing. */
  isInstant?: boolean;
}

/** The mean time of an answer, in the app and in as many names that are plain texts. */
function compareSearch({names, Screen, rowHeight, start = '', isInstant}: Search): Comparison {
  function PlainTexts() {
    const [searched, setSearched] = useState('');
    // The floor takes the same kind of field as the screen, so that a pause in typing counts on
    // both sides or on neither.
    return (
      <View style={CommonStyles.flexOne}>
        {isInstant ? <SKTextInput onChangeText={setSearched} /> : <AppSearchBar onSearch={setSearched} />}
        <RecyclingList
          data={names.filter(name => name.includes(searched))}
          keyExtractor={name => name}
          renderItem={({item}) => <Text style={{height: rowHeight}}>{item}</Text>}
        />
      </View>
    );
  }

  // A set, because the visible texts are looked up in it on each frame.
  const all = new Set(names);
  const search = async (screen: ComponentType) => {
    await show(screen);
    let sum = 0;
    for (const text of searches) {
      sum += await type(start + text, all);
      // Outside the sum, so that work left over from one answer doesn't slow the next.
      await settle();
    }
    await show();
    return sum / searches.length;
  };
  return {app: () => search(Screen), floor: () => search(PlainTexts)};
}

/**
 * Returns the names in the order of the stored rows, for the caller to check against.
 */
function storeExhibitors(): string[] {
  // The menu of the directory has opened by itself before.
  store.dispatch(updateUserInteractionGuide({exhibitorBrowse: 3}));
  const names = namesOf('Exhibitor', EXHIBITORS);
  createRealmObjects(ExhibitorModel, exhibitorRows(names), 'exhibitorid');
  return names;
}

const ExhibitorDirectory = () => <ExhibitorUI title="Exhibitors" />;

export const searchExhibitors = () =>
  compareSearch({names: storeExhibitors(), Screen: ExhibitorDirectory, rowHeight: 112});

export function searchPeople(): Comparison {
  const names = namesOf('Person', PEOPLE);
  // Job, yard and email have no digits, so a typed number points to the name.
  const data = names.map((username, index) => ({
    appuserid: index + 1,
    username,
    firstname: 'Person',
    lastname: username.slice('Person '.length),
    jobtitle: 'Boat builder',
    institution: `Yard ${'ABCDEFGH'[index % 8]}`,
    email: 'someone@demo.test',
    profileurl: `morvella/2417/images/appusers/x${index}.png`,
    isnetworking: 1,
  }));
  // Hands the reducer the action of a finished request, so ten thousand people arrive without a
  // server. The type has to match that of the thunk.
  store.dispatch({type: 'appAttendees/fetchAttendeesList/fulfilled', payload: {data, force: true}});
  return compareSearch({names, Screen: AttendeesList, rowHeight: 84});
}

const menuTab = (tabid: number, type: string) => ({tabid, type, name: type, taborder: 1});

/** The search over the whole event begins with the third letter. */
export function searchEvent(): Comparison {
  store.dispatch(updateEventInitInfo({tabs: [menuTab(EXHIBITOR_TAB, 'exhibitor'), menuTab(TAB, 'schedule')]}));
  storeProgramme();
  // The sessions are searched too, but only exhibitor names are checked. "or 12" fits "Exhibitor
  // 12" and "Exhibitor 120", but not "Exhibitor 312".
  return compareSearch({names: storeExhibitors(), Screen: GlobalSearch, rowHeight: 112, start: 'or ', isInstant: true});
}

/** What the button on the programme opens. */
export function searchSchedule(): Comparison {
  store.dispatch(updateEventInitInfo({tabs: [menuTab(TAB, 'schedule')]}));
  const names = storeProgramme().map(({title}) => title);
  // The days are 14 to 16, so a bare "1" would fit all titles; "on 1" fits only sessions whose
  // number begins with 1.
  return compareSearch({names, Screen: GlobalSearch, rowHeight: 112, start: 'on ', isInstant: true});
}
