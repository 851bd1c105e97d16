/*
 * Lets the user replace or remove one picture of a profile form. A press on the input opens a
 * sheet, whose answer either clears the field at once or starts the picker; the picker's result
 * goes to onAnswer as path and mime type. No state is kept here, as the current picture comes in
 * with the item.
 */
import {View} from 'react-native';

import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {SKColors} from '@/core/theme/SKColors';
import {showAlert} from '@/core/ui/showAlert';
import {SponsorTag} from '@/features/exhibitors/components/SponsorTag';
import {ProfileFormStyles} from '@/ui/form/ProfileFormStyles';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {type FormInputProps} from '../profileKinds';
import {CoverInput} from './CoverInput';
import {LogoInput} from './LogoInput';

/**
 * The id is tested before the key, so a field with the id profileimage gets the 2:3 crop of 960 by
 * 1440 whatever its key. A logo is cropped square, and everything else gets the wide 2100 by 1098.
 */
function cropOf({id, key}: FormFieldRecord) {
  if (id === 'profileimage') return {width: 960, height: 1440};
  return key === 'logo' ? {width: 900, height: 900} : {width: 2100, height: 1098};
}

/** A logo or a cover, to be replaced or removed. */
export function PictureField({item, onAnswer}: FormInputProps) {
  const {key, value, isreadonly, sponsorcategory} = item;
  const pick = useImagePicker(`picture of ${key ?? item.id}`, ({path, mime}) => onAnswer(path, mime));

  // Both inputs get this handler even when the field is read-only, so the check here is what keeps
  // the sheet closed.
  const ask = () => {
    if (isreadonly) return;
    const {kSelectPlaceholder, kChooseFromGalleryText} = LanguageText.dynamic;
    showAlert(
      {
        title: kSelectPlaceholder,
        primary: value ? phrase('kDeletePhoto') : undefined,
        secondary: kChooseFromGalleryText,
        showAsSheet: true,
        onPress: button => {
          // Primary is the delete choice, labelled only while there is a value. It answers with an
          // empty path and mime type and never reaches the picker.
          if (button === 'primary') onAnswer('', '');
          else void pick({mediaType: 'photo', pickerType: 'both', crop: cropOf(item)});
        },
      },
      true,
    );
  };

  // Every key but cover is drawn with the logo input, and only there can the sponsor tag appear.
  if (key === 'cover') return <CoverInput item={item} onPress={ask} />;
  return (
    <View>
      <LogoInput item={item} onPress={ask} />
      {sponsorcategory && (
        <SponsorTag
          category_details={sponsorcategory}
          parentBGcolor={SKColors.white}
          style={ProfileFormStyles.sponsorTag}
        />
      )}
    </View>
  );
}
