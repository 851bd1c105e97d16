/*
 * Lets the user pick documents one at a time and sends them together into a field of a profile.
 * What waits to be sent is in picked, while useProfileFileUpload tells how many places are free
 * and, after sending, which files are left over. The header's button sends, and the screen closes
 * through the effect on free rather than from send itself.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {pickDocument} from '@/platform/documentPicker';
import {useActionHeader} from '@/ui/header/useActionHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PickedDocumentRow} from './components/PickedDocumentRow';
import {type PickedFile} from './uploadToProfile';
import {useProfileFileUpload} from './useProfileFileUpload';

/** Adds documents to a profile, and leaves when it takes no more. */
export function AddFiles() {
  const {item, profileType} = useRoute<ScreenRoute<'AddFiles'>>().params;
  const {goBack} = useRootNavigation();
  const {free, isSending, addFilesTOResponse} = useProfileFileUpload(item, profileType);
  const [picked, setPicked] = useState<PickedFile[]>([]);
  // Holds on arrival too: a field that is already full closes the screen at once.
  const isFull = free === 0;
  useEffect(() => {
    if (isFull) goBack();
  }, [isFull, goBack]);

  const {kAddFile, KAddfilesText, KUploadText, kUploadFile, KUploadFiles} = LanguageText.dynamic;
  // Depends on the free places, not on the number of picks: with one place left the wording is
  // singular.
  const title = free === 1 ? kAddFile : KAddfilesText;
  const send = async () => {
    // Here picked is the list as it was when the button was pressed, while held below is the
    // current one. Say a and b are sent, c is picked meanwhile and b is left over: a goes, b and c
    // stay. The files are compared by reference, so left has to hold the same objects. If it is
    // undefined, the list isn't touched.
    const left = await addFilesTOResponse(picked);
    // A full field ends the screen, which must not change while it is left.
    const isLeaving = left?.length === 0 && picked.length === free;
    // What was picked while the others were on their way stays.
    if (left && !isLeaving) setPicked(held => held.filter(file => left.includes(file) || !picked.includes(file)));
  };
  useActionHeader({text: title, action: KUploadText, isBusy: isSending, onPress: () => void send()});

  const pick = async () => {
    const document = await pickDocument();
    if (!document) return;
    const {uri, type, name} = document;
    // Adds to the current list rather than to the one from before the picker opened, since a
    // finished upload may have shortened it in between.
    setPicked(held => [...held, {path: uri, mime: type, name}]);
  };
  // The button for another file disappears once the picks use up the free places: with three free
  // and three picked, one has to be removed before it returns.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <ScrollView contentContainerStyle={[CommonStyles.narrow, styles.content]}>
        <SKTextLabel text={free === 1 ? kUploadFile : KUploadFiles} fontType="medium" fontSize={SKFontSize.size14} />
        {picked.map(({path, name}) => (
          <PickedDocumentRow
            key={path}
            name={name}
            onRemove={() => setPicked(held => held.filter(file => file.path !== path))}
          />
        ))}
        {free > picked.length && <SKButton type="secondary" text={title} onPress={() => void pick()} />}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({content: {padding: SKMargin.m16, gap: SKMargin.m12}});
