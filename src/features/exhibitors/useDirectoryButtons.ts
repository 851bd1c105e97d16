import {useState} from 'react';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type ListHeaderAction} from './components/ExhibitorListHeader';

/** For the buttons above a directory: its two views, a grid at first, and the filter of a type. */
export function useDirectoryButtons(type: string, showFilter: boolean, filterBadge: number) {
  const [isList, setList] = useState(false);
  const onPress = (action: ListHeaderAction) => {
    if (action === 'filter') NavigationUtil.navigate('Common', {screen: 'AppFilter', params: {type}});
    else setList(action === 'list');
  };
  return {isList, buttons: {showFilter, filterBadge, selectedIndex: isList ? 1 : 0, onPress}};
}
