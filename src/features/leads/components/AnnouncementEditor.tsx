import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SKButton} from '@/core/ui/SKButton';
import {useDraft} from '@/state/appDrafts/useDraft';
import {useAppSelector} from '@/state/hooks';
import {SKTextInput} from '@/ui/input/SKTextInput';

const LONGEST = 100;

type AnnouncementEditorProps = {isShown: boolean; saved?: string; onSave: (text: string) => Promise<boolean>};

/**
 * Writes the line that runs over the dashboard. A new one is the same for all: in other languages the old one would go on
 * to be read. What was begun stays while something else is shown.
 */
export function AnnouncementEditor({isShown, saved, onSave}: AnnouncementEditorProps) {
  const announcement = useAppSelector(state => state.appEvent.eventInfo?.announcement);
  const held = saved ?? announcement ?? '';
  const shown = Common.parseCurrentLanguageContent(held);
  const start = (): {before: string; text?: string} => ({before: shown});
  const {content, change, send} = useDraft({kind: 'announcement', id: 'event', start});
  const {text = shown} = content;
  const {kWriteAnnouncement, kSaveText} = LanguageText.dynamic;
  if (!isShown) return null;
  return (
    <>
      <View style={[CommonStyles.flexOne, CommonStyles.paddingAverage]}>
        <SKTextInput
          multiline
          maxLength={LONGEST}
          placeholder={kWriteAnnouncement}
          defaultValue={text}
          onChangeText={written => change(() => ({text: written}))}
          containerStyle={styles.field}
        />
      </View>
      <SKButton
        text={kSaveText}
        onPress={() => void send(text === shown ? held : text, onSave)}
        style={styles.button}
      />
    </>
  );
}

const styles = StyleSheet.create({
  field: {height: 200},
  button: {margin: SKMargin.m12},
});
