import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';

import {files, localSource} from './files';
import {type TurnPictureModule} from './turnPicture.types';

export const turnPicture: TurnPictureModule['turnPicture'] = async (from, to) => {
  const turned = await ImageManipulator.manipulate(localSource(from)).rotate(180).renderAsync();
  const {uri} = await turned.saveAsync({format: SaveFormat.PNG});
  // Its dots would stay in the memory until the next clean-up, which may come hundreds of badges later.
  turned.release();
  await files.move(uri, to);
};
