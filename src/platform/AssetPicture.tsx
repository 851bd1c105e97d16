/*
 * Draws a picture with React Native's `Image`, passing its props on unchanged.
 */
import {Image} from 'react-native';

import {type AssetPictureProps} from './AssetPicture.types';

export const AssetPicture = (props: AssetPictureProps) => <Image {...props} />;
