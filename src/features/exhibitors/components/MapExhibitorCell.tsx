/*
 * Fills the common MapCell with an exhibitor's picture, name and booth. Both the kind and the
 * details are handed over, and MapCell shows the kind in a popup and the booth elsewhere; the
 * remaining props pass through untouched.
 */
import {View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {type ExhibitorRow} from '../useExhibitorList';
import {BoothTag} from './BoothTag';
import {MapCell, type MapCellProps} from './MapCell';
import {MapCellPicture} from './MapCellPicture';

export function MapExhibitorCell({exhibitor, ...cell}: MapCellProps & {exhibitor: ExhibitorRow}) {
  const {name, booth, profileimage} = exhibitor;
  return (
    <MapCell
      {...cell}
      picture={<MapCellPicture source={NetworkAPI.getFilePath(profileimage, 70)} resizeMode="cover" />}
      name={name}
      kind={LanguageText.dynamic.kExhibitorText}
      details={
        <View style={CommonStyles.flexRow}>
          <BoothTag booth={booth} />
        </View>
      }
    />
  );
}
