import {Image} from 'react-native';

import {type AssetPictureProps} from './AssetPicture.types';

export const AssetPicture = ({onLoad, ...rest}: AssetPictureProps) => <Image {...rest} onLoad={() => onLoad?.()} />;
