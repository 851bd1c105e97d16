/*
 * Draws the picture of a map cell as a rounded icon on grey; callers choose only the source and
 * how it fills the frame.
 */
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage, type AppImageProps} from '@/core/ui/AppImage';

export function MapCellPicture(picture: Pick<AppImageProps, 'source' | 'resizeMode'>) {
  return (
    <AppImage
      {...picture}
      isStatic
      style={[CommonStyles.mediumIcon, CommonStyles.borderRadiusStandard, BackgroundColor(SKColors.grey100)]}
    />
  );
}
