import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SKButton} from '@/core/ui/SKButton';
import {useAppSelector} from '@/state/hooks';
import {SKTextInput, type SKTextInputRef} from '@/ui/input/SKTextInput';

const LONGEST = 100;

/** Writes the line that runs over the dashboard. */
export function AnnouncementEditor({saved, onSave}: {saved?: string; onSave: (text: string) => void}) {
  const announcement = useAppSelector(state => state.appEvent.eventInfo?.announcement);
  const field = useRef<SKTextInputRef>(null);
  const {kWriteAnnouncement, kSaveText} = LanguageText.dynamic;
  return (
    <>
      <View style={[CommonStyles.flexOne, styles.page]}>
        <SKTextInput
          ref={field}
          multiline
          maxLength={LONGEST}
          placeholder={kWriteAnnouncement}
          defaultValue={saved ?? announcement ?? ''}
          containerStyle={styles.field}
        />
      </View>
      <SKButton text={kSaveText} onPress={() => onSave(field.current?.ext_value() ?? '')} style={styles.button} />
    </>
  );
}

const styles = StyleSheet.create({
  page: {padding: SKMargin.m12},
  field: {height: 200},
  button: {margin: SKMargin.m12},
});
