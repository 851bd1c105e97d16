import {type StyleProp, type TextStyle, type ViewStyle} from 'react-native';

import {parseRecord} from '@/core/common/parseJson';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKIcon} from '@/core/ui/SKIcon';
import {NamedIcon} from './NamedIcon';

type CustomIconImageProps = {
  /** `{"title": "ticket"}` names an icon; other texts are a path on the server or an address. Or a picture of the app. */
  source?: string | number | null;
  /** Drawn when there is no source. */
  icon?: SKIconType;
  size: number;
  /** Pictures keep their own colours. */
  color?: SKColors;
  style?: StyleProp<ViewStyle>;
};

/** The icon of a menu entry, a quick link or a category, in whatever form the event gives it. */
export function CustomIconImage({source, icon, size, color, style}: CustomIconImageProps) {
  if (typeof source === 'string' && source.startsWith('{')) {
    const name = parseRecord(source).title;
    return typeof name === 'string' && name ? <NamedIcon name={name} size={size} color={color} style={style} /> : null;
  }
  if (source) {
    return (
      <AppImage
        source={typeof source === 'string' ? NetworkAPI.getImagePath(source, 100) : source}
        isAsset={typeof source === 'number'}
        style={[{width: size, height: size}, style]}
      />
    );
  }
  if (icon === undefined) return null;
  return <SKIcon icon={icon} size={size} color={color} style={style as StyleProp<TextStyle>} />;
}
