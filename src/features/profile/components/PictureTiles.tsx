import {StyleSheet, View} from 'react-native';

import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize, SKMargin} from '@/core/theme/sizes';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {joinPictures, splitPictures} from '../useEntryEditor';
import {MediaTile} from './MediaTile';

type PictureTilesProps = {
  field: FormFieldRecord;
  /** Gets all paths as one text. */
  onChange: (value: string) => void;
};

/** The pictures of a product. */
export function PictureTiles({field, onChange}: PictureTilesProps) {
  const paths = splitPictures(field.value);
  const hasRoom = paths.length < Number(field.maxupload);
  const pick = useImagePicker(`pictures of ${field.key ?? field.id}`, ({path}) =>
    onChange(joinPictures([...paths, path])),
  );
  const add = () => void pick({mediaType: 'photo', pickerType: 'both', crop: {width: 1024, height: 1024}});
  return (
    <View style={[CommonStyles.flexRow, styles.tiles]}>
      {paths.map(path => (
        <MediaTile
          key={path}
          source={path}
          mime="image"
          onPick={hasRoom ? add : undefined}
          onRemove={() => onChange(joinPictures(paths.filter(each => each !== path)))}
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
