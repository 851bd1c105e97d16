import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {Spinner} from '@/core/ui/Spinner';
import {useStoredFile} from '@/ui/files/useStoredFile';

/** A document of a chat: the first touch loads it, and every touch opens it. */
export function ChatDocumentItem({message}: {message: string}) {
  // Called for local files too, because hooks have to run on every render, though open is then
  // left unused.
  const {status, open} = useStoredFile(message);
  const name = Common.getCleanfileName(message);
  // For a local file the spoken label leaves out the name, and trim drops the space that would
  // remain.
  const isLocal = message.startsWith('file://');
  return (
    <CustomButton
      disabled={status === 'loading'}
      accessibilityLabel={`${LanguageText.dynamic.kDocument} ${isLocal ? '' : name}`.trim()}
      onPress={() => void (isLocal ? NavigationUtil.openFile(message, name) : open())}
      style={[CommonStyles.flexCenter, CommonStyles.alignSelfCenter, styles.tile]}
    >
      <AppImage source={Common.fileImageType(message)} isAsset resizeMode="contain" style={styles.kind} />
      {status === 'loading' && <Spinner size={40} tintColor={SKColors.grey100} style={CommonStyles.absolute} />}
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  tile: {width: ImageSize(70), height: ImageSize(70), margin: SKMargin.m8},
  kind: {width: '100%', height: '100%'},
});
