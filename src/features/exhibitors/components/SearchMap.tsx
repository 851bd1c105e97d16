/*
 * Shows a searchable list of map locations in a sheet. The search bar puts its text into state,
 * getMapData turns the location records and that text into the items to list, and MapLocationList
 * draws them. Taps aren't handled here: both callbacks go straight through to the list, so the
 * parent decides what a cell or its navigate action does.
 */
import {useMemo, useState} from 'react';
import {useWindowDimensions, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type MapLocationLinkRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {Sheet} from '@/ui/popups/Sheet';
import {getMapData, type MapItem} from '../getMapData';
import {MapLocationList} from './MapLocationList';

export type SearchMapProps = {
  /** Of everything that stands on the plan. */
  arrMapObjects: MapLocationLinkRecord[];
  onNavigateTap: (link: MapLocationLinkRecord) => void;
  onCellTap: (item: MapItem) => void;
};

/** Finds what stands on a floor plan. */
export function SearchMap({arrMapObjects, onNavigateTap, onCellTap}: SearchMapProps) {
  // The hook renders again when the window changes, so the sheet stays at 67 percent of the height
  // after a rotation: 900 gives 603.
  const {height} = useWindowDimensions();
  const [searchText, setSearchText] = useState('');
  // The search runs again only for another array or another text, so a parent that builds a new
  // array on each render loses the benefit.
  const found = useMemo(() => getMapData(arrMapObjects, searchText), [arrMapObjects, searchText]);
  const {kSearchNameBoothNo, kMapLinkedWith} = LanguageText.dynamic;
  return (
    <Sheet style={{height: height * 0.67}}>
      <AppSearchBar
        placeholder={kSearchNameBoothNo}
        onSearch={setSearchText}
        containerStyle={CommonStyles.marginTop8}
      />
      <SKTextLabel
        text={kMapLinkedWith}
        fontSize={SKFontSize.size14}
        color={SKColors.grey400}
        style={[CommonStyles.paddingHorizontal16, CommonStyles.paddingVertical8]}
      />
      <View style={CommonStyles.flexOne}>
        <MapLocationList arrMapData={found} isPopup={false} onCellTap={onCellTap} onNavigateTap={onNavigateTap} />
      </View>
    </Sheet>
  );
}
