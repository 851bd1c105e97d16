/*
 * Shows the cover picture held in a form field, with a button to edit it. The component keeps no
 * state: a tap calls onPress, and the new picture appears when the parent passes an item with
 * another value.
 */
import {StyleSheet, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {ProfileFormStyles} from '@/ui/form/ProfileFormStyles';

type CoverInputProps = {
  item: FormFieldRecord;
  onPress: () => void;
};

/** The wide picture at the top of a profile, to be replaced by another one. */
export function CoverInput({item: {value}, onPress}: CoverInputProps) {
  // An empty value shows an icon on the grey card instead of a picture. The value is turned into a
  // string because a form field can hold other types. The picture fills the card and comes before
  // the button, which is therefore drawn above it.
  return (
    <View style={[ProfileFormStyles.coverCard, BackgroundColor(SKColors.grey300)]}>
      {value ? (
        <AppImage
          source={NetworkAPI.getImagePath(String(value), 70)}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <SKIcon icon={SKIconType.imagePlace} size={SKFontSize.size24} color={SKColors.grey400} />
      )}
      <SKButton
        type="secondary"
        icon={SKIconType.editPencil}
        iconSize={SKFontSize.size14}
        text={LanguageText.dynamic.kEdit}
        onPress={onPress}
        style={ProfileFormStyles.coverEdit}
      />
    </View>
  );
}
