/*
 * Draws the event's icon where the caller's style puts it, as the image is positioned absolutely,
 * and draws nothing as long as the store has no icon path.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {AppImage} from '@/core/ui/AppImage';
import {useAppSelector} from '@/state/hooks';

/** The event's icon on a ready-made card. */
export function EventLogo({style}: {style: StyleProp<ViewStyle>}) {
  const icon = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.icon);
  if (!icon) return null;
  return (
    <AppImage
      source={{uri: icon}}
      showPlaceholder={false}
      noRetry
      style={[CommonStyles.absolute, CommonStyles.borderRadiusSmall, style]}
    />
  );
}
