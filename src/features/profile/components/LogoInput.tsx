/*
 * Shows the picture that a field holds, or a camera icon when its value is empty, with a plus
 * button that calls onPress in both cases. Nothing is picked or answered here.
 */
import {StyleSheet, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKIcon} from '@/core/ui/SKIcon';
import {ProfileFormStyles} from '@/ui/form/ProfileFormStyles';
import {PlusButton} from './PlusButton';

type LogoInputProps = {
  /**
   * Only id and value are read. As isreadonly is not looked at, a caller with a fixed field has to
   * see to that in onPress.
   */
  item: FormFieldRecord;
  onPress: () => void;
};

/** A company's logo or a speaker's picture, to be replaced by another one. */
export function LogoInput({item: {id, value}, onPress}: LogoInputProps) {
  // The outer and the inner style are chosen together, since the two views are nested and belong
  // to one pair. The id speakerimage takes the portrait pair, any other the picture pair.
  const [holder, box] =
    id === 'speakerimage'
      ? [ProfileFormStyles.portrait, ProfileFormStyles.portraitBox]
      : [ProfileFormStyles.picture, ProfileFormStyles.pictureBox];
  return (
    <View style={[CommonStyles.alignSelfStart, CommonStyles.marginVertical12, holder]}>
      <View style={[CommonStyles.flexCenter, box, BackgroundColor(SKColors.grey100), BorderColor(SKColors.white)]}>
        {value ? (
          <AppImage
            source={NetworkAPI.getImagePath(String(value), 70)}
            resizeMode="cover"
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <SKIcon icon={SKIconType.camera} size={SKFontSize.size24} color={SKColors.grey300} />
        )}
      </View>
      <PlusButton style={CommonStyles.shadow} onPress={onPress} />
    </View>
  );
}
