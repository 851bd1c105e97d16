/*
 * Shows the pictures of one field as wrapping tiles and edits them. The value is a single text: it
 * is split into paths for drawing, and an addition or removal joins the changed list again for
 * onAnswer.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize, SKMargin} from '@/core/theme/sizes';
import {type FieldInputProps} from '@/ui/form/fieldKind';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {joinPictures, splitPictures} from '../entryPictures';
import {MediaTile} from './MediaTile';

/** The pictures of a product, whose paths make one text. */
export function PictureTiles({item, onAnswer}: FieldInputProps) {
  const paths = splitPictures(item.value);
  // An undefined maxupload becomes NaN and null becomes 0, and both leave no room. With a limit of
  // 3, two paths allow another picture and three do not.
  const hasRoom = paths.length < Number(item.maxupload);
  // A new picture goes to the end, so the order of the others is kept.
  const pick = useImagePicker(`pictures of ${item.key ?? item.id}`, ({path}) =>
    onAnswer(joinPictures([...paths, path])),
  );
  const add = () => void pick({mediaType: 'photo', pickerType: 'both', crop: {width: 1024, height: 1024}});
  // This return has to stay below the picker hook, because React needs the same hooks in the same
  // order on every render.
  if (item.filetype !== 'image') return null;
  return (
    <View style={[CommonStyles.flexRow, styles.tiles]}>
      {paths.map(path => (
        <MediaTile
          key={path}
          source={path}
          mime="image"
          onPick={hasRoom ? add : undefined}
          onRemove={() => onAnswer(joinPictures(paths.filter(each => each !== path)))}
          style={styles.tile}
        />
      ))}
      {hasRoom && <MediaTile onPick={add} style={styles.tile} />}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: {flexWrap: 'wrap', gap: SKMargin.m8},
  tile: {width: ImageSize(105), height: ImageSize(105)},
});
