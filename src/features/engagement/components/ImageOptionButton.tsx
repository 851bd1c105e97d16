/*
 * Shows a square that either asks for a picture or displays the chosen one. The parent owns the
 * picture: picking reports it through onSelection, the trash button calls onRemove, and the img
 * passed back decides which of the two faces is drawn.
 */
import {StyleSheet, View} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {openMedia} from '@/ui/media/openMedia';
import {type PickedMediaRecord} from '@/ui/media/showImagePicker';
import {useImagePicker} from '@/ui/media/useImagePicker';

type ImageOptionButtonProps = {
  /** The option's among the others. */
  place: number;
  /**
   * Missing until a picture is chosen, and again after the parent has removed it.
   */
  img?: PickedMediaRecord;
  onSelection: (image: PickedMediaRecord) => void;
  onRemove: () => void;
};

/**
 * Equal sides match the square box. Being outside the component, the same object is reused on
 * every render.
 */
const crop = {width: 1024, height: 1024};

/** Takes the picture of a poll's option. */
export function ImageOptionButton({place, img, onSelection, onRemove}: ImageOptionButtonProps) {
  const {KAddPhotosText, kPhotoText, kDeleteText} = LanguageText.dynamic;
  // The place goes into the picker's label, so place 2 gives "option 2" and several options on one
  // form stay distinct.
  const pick = useImagePicker(`option ${place}`, onSelection);

  // The picture fills the whole box and opens in the media viewer when pressed. The trash button
  // comes after it in the tree, so it lies on top and takes the presses in its corner.
  return (
    <View
      style={[
        CommonStyles.borderWidth1,
        CommonStyles.borderRadiusStandard,
        CommonStyles.hideOverflow,
        styles.box,
        BorderColor(EVENT_CONSTANTS.isDarkMode ? SKColors.grey100 : SKColors.grey50),
      ]}
    >
      {img ? (
        <>
          <AppImage
            source={{uri: img.path}}
            accessibilityLabel={kPhotoText}
            onPress={() => openMedia([img.path])}
            style={StyleSheet.absoluteFill}
          />
          <CustomButton
            accessibilityLabel={kDeleteText}
            hitSlop={SKMargin.m8}
            onPress={onRemove}
            style={[CommonStyles.flexCenter, styles.remove, BackgroundColor(SKColors.blackNoChange, 0.5)]}
          >
            <SKIcon icon={SKIconType.trash} size={SKFontSize.size14} color={SKColors.whiteNoChange} />
          </CustomButton>
        </>
      ) : (
        <CustomButton
          accessibilityLabel={KAddPhotosText}
          onPress={() => void pick({mediaType: 'photo', pickerType: 'both', crop})}
          style={[CommonStyles.flexOne, CommonStyles.flexCenter]}
        >
          <SKIcon icon={SKIconType.imageAdd} size={SKFontSize.size24} color={SKColors.grey300} />
        </CustomButton>
      )}
    </View>
  );
}

/**
 * The box has a fixed size, so the layout doesn't jump when a picture is added or removed. Using
 * end instead of right moves the trash button to the other corner in right-to-left layouts.
 */
const styles = StyleSheet.create({
  box: {width: 80, height: 80},
  remove: {position: 'absolute', top: 0, end: 0, width: 28, height: 28},
});
