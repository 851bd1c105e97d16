import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';

import {files, localSource} from './files';
import {type TurnPictureModule} from './turnPicture.types';

export const turnPicture: TurnPictureModule['turnPicture'] = async (from, to) => {
  const turned = await ImageManipulator.manipulate(localSource(from)).rotate(180).renderAsync();
  const {uri} = await turned.saveAsync({format: SaveFormat.PNG});
  await files.move(uri, to);
};
