import {type ReactNode, useCallback, useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {Appearing} from '@/core/ui/Appearing';
import {hideKeyboard} from '@/platform/keyboard';
import {useAwake} from '@/platform/useAwake';
import {fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {type SKTextInputRef} from '@/ui/input/SKTextInput';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {QRCodeScanner} from '@/ui/scanner/QRCodeScanner';
import {findPeople} from '../findPeople';
import {PERSON_HEIGHT, PersonResult} from './PersonResult';

type DoorScannerProps = {
  /** Among whom the search looks, in the order in which it lists them. */
  selectPeople: (state: RootState) => AttendeeRecord[];
  limit?: number;
  onScan: (code: string) => void;
  /** A code is being handled, and no other counts. */
  isWaiting: boolean;
  onChoose: (appuserid: number) => void;
  /** Lies over the picture, below the search field. */
  children?: ReactNode;
};

const TALLEST = 300;

/** What the staff at a door works with: the camera for codes, and a search for those who have none at hand. */
export function DoorScanner({selectPeople, limit, onScan, isWaiting, onChoose, children}: DoorScannerProps) {
  const hasFocus = useScreenFocus();
  useAwake(hasFocus);
  const dispatch = useAppDispatch();
  const people = useAppSelector(selectPeople);
  const [searchResults, setSearchResults] = useState<number[]>([]);
  /** What was typed when it found nobody. */
  const [missed, setMissed] = useState('');
  const field = useRef<SKTextInputRef>(null);

  const search = useCallback(
    (text: string) => {
      const matches = text.trim() ? findPeople(people, text) : [];
      setSearchResults(matches.slice(0, limit).map(({appuserid}) => appuserid));
      setMissed(matches.length ? '' : text.trim());
    },
    [people, limit],
  );
  // Doors stay open all day: whoever registered a minute ago is not in the directory yet.
  const isMissing = missed !== '';
  useEffect(() => {
    if (isMissing) void dispatch(fetchAttendeesList({}));
  }, [isMissing, dispatch]);
  useEffect(() => {
    if (missed) search(missed);
  }, [missed, search]);

  const choose = (appuserid: number) => {
    hideKeyboard();
    setSearchResults([]);
    // The name stays, but a search for it that still waits must not open the list again.
    const name = field.current?.ext_value();
    field.current?.ext_clear();
    field.current?.ext_value(name);
    onChoose(appuserid);
  };

  return (
    <View aria-busy={isWaiting} style={[CommonStyles.flexOne, CommonStyles.hideOverflow]}>
      <QRCodeScanner isActive={hasFocus} showFrame onScan={onScan} style={StyleSheet.absoluteFill} />
      <View style={[CommonStyles.narrow, styles.search]}>
        <AppSearchBar ref={field} onSearch={search} autoComplete="off" autoCorrect={false} spellCheck={false} />
        <View>
          {children}
          {searchResults.length > 0 && (
            <Appearing
              style={[
                CommonStyles.shadow,
                CommonStyles.hideOverflow,
                styles.found,
                BackgroundColor(),
                {height: Math.min(TALLEST, searchResults.length * PERSON_HEIGHT)},
              ]}
            >
              <RecyclingList
                data={searchResults}
                keyExtractor={String}
                renderItem={({item}) => <PersonResult id={item} onPress={choose} />}
              />
            </Appearing>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Between the field and its results the camera can still be touched.
  search: {pointerEvents: 'box-none'},
  found: {marginHorizontal: SKMargin.m8, borderRadius: 12},
});
