/*
 * Edits a session's texts, video links and files, as far as the user's level allows. The level
 * comes from the admin flag or the event's settings, and without one the screen closes itself. All
 * fields work on the content held by useEditSession: they show its values, pass their changes back
 * to it, and the save button calls its confirm. Title and description hold several languages in
 * one string, so these two go through a helper that cuts out the current language and works out
 * how long it may become.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {APP_CHARACTER_LIMIT} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {FileSlot} from './components/FileSlot';
import {fileSlots, videoSlots} from './sessionContent';
import {useEditSession} from './useEditSession';

/** Organisers, and speakers as far as the event lets them, change what a session's page shows. */
export function EditSession() {
  // The session from the route seeds the edit. What is drawn afterwards comes from content, not
  // from this record.
  const {session} = useRoute<ScreenRoute<'EditSession'>>().params;
  const {goBack} = useRootNavigation();
  const isAdmin = useAppSelector(selIsAdmin);
  const speakers = useAppSelector(state => selEventSettings(state)?.custom_settings.session_linked_speaker);
  // An admin gets 'all' whatever the event says. For others the event's setting counts, and a
  // missing or empty one becomes 'none'. 'all' opens title and description as well, while any
  // other value except 'none' leaves just the videos and files.
  const level = isAdmin ? 'all' : speakers || 'none';
  // A file slot holds a path. After a pick, the entry in picked whose uri equals that path
  // supplies the name to show, and without a match the name is undefined. Deleting sets the slot
  // to undefined.
  const {content, change, picked, pickFile, isSaving, confirm} = useEditSession(session);

  // Leaving is a side effect and so may not happen while drawing. It also runs when the level
  // drops to 'none' while the screen is open.
  useEffect(() => {
    if (level === 'none') goBack();
  }, [level, goBack]);
  // Draws nothing until the effect above has left the screen. It stands below the hooks, since
  // React needs the same hooks to run on each draw.
  if (level === 'none') return null;

  const texts = LanguageText.dynamic;
  // A session without a description is edited as an empty text, because the language helpers and
  // partToEdit work on strings.
  const description = content.description ?? '';
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <SKKeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        style={CommonStyles.flexOne}
        contentContainerStyle={[CommonStyles.narrow, styles.form]}
      >
        {level === 'all' && (
          <>
            <SKTextInput
              title={texts.KTitle}
              editable={!isSaving}
              {...partToEdit(content.title, APP_CHARACTER_LIMIT.sessionTitleLimit)}
              onChangeText={part => change({title: Common.replaceCurrentLanguageContent(content.title, part)})}
            />
            <SKTextInput
              title={texts.KdescriptionText}
              editable={!isSaving}
              {...partToEdit(description, APP_CHARACTER_LIMIT.sessionDescriptionLimit)}
              multiline
              onChangeText={part => change({description: Common.replaceCurrentLanguageContent(description, part)})}
              textStyle={CommonStyles.maxHeightForInput}
            />
          </>
        )}
        <View style={styles.group}>
          {videoSlots.map((slot, place) => (
            <SKTextInput
              key={slot}
              title={place === 0 ? texts.kVideoGallery : undefined}
              accessibilityLabel={`${texts.kVideoGallery} ${place + 1}`}
              placeholder={texts.KenterVideoURl}
              editable={!isSaving}
              defaultValue={content[slot] ?? ''}
              keyboardType="url"
              autoCapitalize="none"
              autoCorrect={false}
              onChangeText={link => change({[slot]: link})}
            />
          ))}
        </View>
        <View style={styles.group}>
          <SKTextLabel text={texts.kFiles} fontType="medium" fontSize={SKFontSize.size14} />
          {fileSlots.map(slot => (
            <FileSlot
              key={slot}
              path={content[slot]}
              name={picked.find(({uri}) => uri === content[slot])?.name}
              onPick={() => void pickFile(slot)}
              onDelete={() => change({[slot]: undefined})}
            />
          ))}
        </View>
      </SKKeyboardAwareScrollView>
      <View style={[CommonStyles.narrow, CommonStyles.paddingAverage]}>
        <SKButton text={texts.kSaveText} showLoader={isSaving} onPress={confirm} />
      </View>
    </SafeAreaView>
  );
}

/** The user writes in the current language. The other ones stay in the text and take up their part of its length. */
function partToEdit(text: string, limit: number) {
  // The length of this part is needed twice, so it is cut out once. The rest of the text is what
  // the other languages occupy.
  const part = Common.parseCurrentLanguageContent(text);
  // With a limit of 100, a text of 80 and a part of 30, the others take 50 and this part may grow
  // to 50. If the text is already 120 long, the sum gives 10, below what is there. The maximum
  // then keeps it at 30, so the existing part is not cut off but cannot grow.
  return {defaultValue: part, maxLength: Math.max(part.length, limit - text.length + part.length)};
}

const styles = StyleSheet.create({form: {padding: SKMargin.m16, gap: SKMargin.m16}, group: {gap: SKMargin.m8}});
