import {type RefObject, useCallback, useState} from 'react';
import {View} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {getBookmarkTypeIdsForType} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchExhibitors} from '@/state/operations/refreshCompanies';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {noCompanies, refreshTime} from './companyTexts';
import {BrowsePanel} from './components/BrowsePanel';
import {type CardForm} from './components/CompanyCard';
import {DirectoryHeader} from './components/DirectoryHeader';
import {DirectoryList} from './components/DirectoryList';
import {ExhibitorItem} from './components/ExhibitorItem';
import {type ListHeaderAction} from './components/ExhibitorListHeader';
import {useBrowseMenu} from './useBrowseMenu';
import {useExhibitorInfo} from './useExhibitorInfo';
import {type ExhibitorRow} from './useExhibitorList';

type ExhibitorUIProps = {
  title?: string;
  /** Lists the user's bookmarks alone. */
  isBookmarkOnly?: boolean;
  refList?: RefObject<unknown>;
};

const keyOf = ({exhibitorid}: ExhibitorRow) => `${exhibitorid}`;
const renderCard = (item: ExhibitorRow, form: CardForm) => <ExhibitorItem item={item} type={form} showBookmark />;
const renderFeatured = (id: number) => <ExhibitorItem key={id} id={id} type="recommend" />;

/** The exhibitor directory. */
export function ExhibitorUI({title = '', isBookmarkOnly = false, refList}: ExhibitorUIProps) {
  const {navigate} = useRootNavigation();
  const bookmarked = useAppSelector(state =>
    isBookmarkOnly ? getBookmarkTypeIdsForType(state, {type: 'exhibitor'}) : undefined,
  );
  const {result, filterList, filterCount, searched, sort, searchExhibitor, sortExhibitor, recommended} =
    useExhibitorInfo(bookmarked);
  const [isList, setList] = useState(false);
  const [headerHeight, setHeaderHeight] = useState(0);
  const menu = useBrowseMenu({
    title,
    isOffered: !isBookmarkOnly,
    filterList,
    hasBooths: result.some(({booth}) => booth),
    sortExhibitor,
  });
  useFetchOnFocus(fetchExhibitors);

  const act = (action: ListHeaderAction) => {
    if (action === 'filter') navigate('Common', {screen: 'AppFilter', params: {type: 'exhibitor'}});
    else setList(action === 'list');
  };
  const {setOpen} = menu;
  const search = useCallback(
    (text: string) => {
      setOpen(false);
      searchExhibitor(text);
    },
    [setOpen, searchExhibitor],
  );

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <DirectoryList
        empty={noCompanies(title)}
        rows={result}
        keyOf={keyOf}
        renderCard={renderCard}
        isList={isList}
        wish={[sort, filterCount, searched].join()}
        refList={refList}
        refreshTime={refreshTime(result)}
        style={result.length ? clearOfButton.aboveBar : undefined}
        onRefresh={() => void fetchExhibitors()}
        header={
          <DirectoryHeader
            title={title}
            showBrowse={!isBookmarkOnly}
            showFilter={filterList.length > 0}
            selectedIndex={isList ? 1 : 0}
            filterBadge={filterCount}
            onPress={act}
            onPressBrowseBy={() => setOpen(!menu.isOpen)}
            onLayout={setHeaderHeight}
            placeholder={LanguageText.dynamic.kSearchNameBoothNo}
            searched={searched}
            onSearch={search}
            // Who looks for something wants to see what was found.
            recommended={filterCount || searched ? undefined : recommended}
            renderFeatured={renderFeatured}
          />
        }
      />
      {menu.isOpen && headerHeight > 0 && (
        <BrowsePanel top={headerHeight} rows={menu.rows} onClosed={() => setOpen(false)} />
      )}
    </View>
  );
}
