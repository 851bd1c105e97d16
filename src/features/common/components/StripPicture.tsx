import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';

/** Lies in the event's colour behind those whom the host or the back end puts first. */
export const StripPicture = () => (
  <AppImage
    source={images.recommended}
    isAsset
    resizeMode="stretch"
    tintColor={colorWithOpacity(SKColors.theme)}
    style={[CommonStyles.absoluteTop, CommonStyles.imgRecommended]}
  />
);
