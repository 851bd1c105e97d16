/*
 * Lets the user tick attendees in a searchable sheet and hands their ids to the caller at the end.
 * The people are read from the store and sorted once when the sheet opens; each search filters
 * that list, while the ticks are held apart by id and so outlast a change of the search text.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {createSearch} from '@/core/common/createSearch';
import {LanguageText} from '@/core/language/LanguageText';
import {folded} from '@/core/storage/folded';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {selAllAttendees} from '@/state/appAttendees/appAttendeesSelectors';
import {store} from '@/state/store';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {Sheet} from '@/ui/popups/Sheet';
import {AppCheckbox} from '@/ui/text/AppCheckbox';

export type UserSelectionRequest = {onPress: (appuserids: number[]) => void};

/**
 * place is the folded name, kept for sorting only; search and display use name.
 */
type Person = {appuserid: number; name: string; place: string};

const findPeople = createSearch<Person>(({name}) => name);

/** Everybody by name. The system's own comparison of texts takes a phone seconds for a large event. */
function readPeople(): Person[] {
  // Folding each name once here keeps that work out of the comparisons, which run many times per
  // person.
  const people = selAllAttendees(store.getState()).map(({appuserid, username}) => ({
    appuserid,
    name: username ?? '',
    place: folded(username ?? ''),
  }));
  return people.sort((one, other) => (one.place < other.place ? -1 : Number(one.place > other.place)));
}

/** A sheet in which attendees are ticked off. */
export function UserSelection({onPress, modalId}: UserSelectionRequest & {modalId?: string}) {
  // Passing the function itself makes React call it for the first render only; attendees that
  // change later don't show until the sheet is opened anew.
  const [people] = useState(readPeople);
  const [searched, setSearched] = useState('');
  const [ticked, setTicked] = useState<number[]>([]);
  const {kSearchByName, kNoResultsFound, kDoneText} = LanguageText.dynamic;
  // With [3, 5] held, 3 gives [5] and 8 gives [3, 5, 8], so no id is in twice.
  const toggle = (id: number) =>
    setTicked(held => (held.includes(id) ? held.filter(other => other !== id) : [...held, id]));
  return (
    <Sheet>
      <View style={styles.sheet}>
        <AppSearchBar placeholder={kSearchByName} onSearch={setSearched} />
        <RecyclingList
          data={findPeople(people, searched)}
          extraData={ticked}
          keyExtractor={({appuserid}) => `${appuserid}`}
          ListEmptyComponent={<ListEmptyComponent title={kNoResultsFound} />}
          renderItem={({item: {appuserid, name}}) => (
            <AppCheckbox
              text={name}
              selected={ticked.includes(appuserid)}
              onPress={() => toggle(appuserid)}
              style={CommonStyles.paddingHorizontal16}
            />
          )}
        />
        <SKButton
          text={kDoneText}
          onPress={() => {
            // The ids come in the order of ticking; with none ticked the array is empty.
            onPress(ticked);
            ScreenOverlayManager.close(modalId);
          }}
          style={styles.button}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: {height: 600},
  button: {margin: SKMargin.m12},
});
