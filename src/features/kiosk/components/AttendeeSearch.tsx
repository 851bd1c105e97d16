/*
 * A search field with its results in a panel below. It holds no state: the text goes out through
 * `onSearch`, the results come back as `found`, and without them there is no panel.
 */
import {type Ref} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {Appearing} from '@/core/ui/Appearing';
import {hideKeyboard} from '@/platform/keyboard';
import {type SKTextInputRef} from '@/ui/input/SKTextInput';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {strangersTyping} from '../strangersTyping';
import {type FoundAttendee} from '../useAttendeeSearch';
import {AttendeeResult} from './AttendeeResult';

/**
 * `field` gives the owner a hold on the input itself.
 */
type AttendeeSearchProps = {
  field: Ref<SKTextInputRef>;
  found: FoundAttendee[];
  onSearch: (text: string) => void;
  onChoose: (attendee: FoundAttendee) => void;
  onEdit?: (appuserid: number) => void;
};

/** For those who have no code at hand. */
export function AttendeeSearch({field, found, onSearch, onChoose, onEdit}: AttendeeSearchProps) {
  // The list lets a tap reach a row while the keyboard is open, without closing it, so that one
  // tap is enough. The keyboard therefore has to be hidden here, before the choice is passed on.
  const choose = (attendee: FoundAttendee) => {
    hideKeyboard();
    onChoose(attendee);
  };
  return (
    <View style={[CommonStyles.narrow, styles.search]}>
      <AppSearchBar
        ref={field}
        onSearch={onSearch}
        placeholder={LanguageText.dynamic.kSearchByName}
        {...strangersTyping}
        containerStyle={styles.field}
      />
      {found.length > 0 && (
        <Appearing style={[CommonStyles.shadow, styles.panel, BackgroundColor()]}>
          <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
            {found.map(attendee => (
              <AttendeeResult key={attendee.appuserid} attendee={attendee} onPress={choose} onEdit={onEdit} />
            ))}
          </ScrollView>
        </Appearing>
      )}
    </View>
  );
}

/**
 * The panel grows with its rows up to 300 and scrolls beyond that; `overflow` cuts the rows off at
 * its round corners.
 */
const styles = StyleSheet.create({
  search: {paddingTop: SKMargin.m4},
  field: {minHeight: 56},
  panel: {maxHeight: 300, marginHorizontal: SKMargin.m8, borderRadius: 12, overflow: 'hidden'},
});
