/*
 * Joins the exhibitor data, the browse menu and the shared company directory into one view, used
 * for the full directory and for the user's bookmarks. The info hook supplies the rows together
 * with the functions that filter, search and sort them; the menu calls the filter and the sort,
 * the search field calls the search. The browse panel lies over the directory and takes its top
 * from the header height that the directory reports.
 */
import {type RefObject, useCallback, useState} from 'react';
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {getBookmarkTypeIdsForType} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchExhibitors} from '@/state/operations/refreshCompanies';
import {BrowsePanel} from './components/BrowsePanel';
import {type CardForm} from './components/CompanyCard';
import {CompanyDirectory} from './components/CompanyDirectory';
import {ExhibitorItem} from './components/ExhibitorItem';
import {useBrowseMenu} from './useBrowseMenu';
import {useExhibitorInfo} from './useExhibitorInfo';
import {type ExhibitorRow} from './useExhibitorList';

type ExhibitorUIProps = {
  title?: string;
  /** Lists the user's bookmarks alone. */
  isBookmarkOnly?: boolean;
  refList?: RefObject<unknown>;
};

/**
 * These three stand outside the component so that they keep their identity from one render to the
 * next.
 */
const keyOf = ({exhibitorid}: ExhibitorRow) => `${exhibitorid}`;
const renderCard = (item: ExhibitorRow, form: CardForm) => <ExhibitorItem item={item} type={form} showBookmark />;
const renderFeatured = (id: number) => <ExhibitorItem key={id} id={id} type="recommend" />;

/** The exhibitor directory. */
export function ExhibitorUI({title = '', isBookmarkOnly = false, refList}: ExhibitorUIProps) {
  // Undefined stands for the full directory. A list of ids, even an empty one, is passed only in
  // bookmark mode.
  const bookmarked = useAppSelector(state =>
    isBookmarkOnly ? getBookmarkTypeIdsForType(state, {type: 'exhibitor'}) : undefined,
  );
  const info = useExhibitorInfo(bookmarked);
  const {result, filterList, searchExhibitor, sortExhibitor} = info;
  // Stays 0 until the directory has been laid out. The panel waits for a positive height, or it
  // would open over the header.
  const [headerHeight, setHeaderHeight] = useState(0);
  // One row with a booth among the current results is enough to set hasBooths.
  const menu = useBrowseMenu({
    title,
    isOffered: !isBookmarkOnly,
    filterList,
    hasBooths: result.some(({booth}) => booth),
    sortExhibitor,
  });

  const {setOpen} = menu;
  // Taken out of the menu object so that the search callback depends on the setter alone and not
  // on an object that may be new with each render.
  const search = useCallback(
    (text: string) => {
      // The panel would otherwise cover the results of the search.
      setOpen(false);
      searchExhibitor(text);
    },
    [setOpen, searchExhibitor],
  );

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <CompanyDirectory
        type="exhibitor"
        title={title}
        info={info}
        keyOf={keyOf}
        renderCard={renderCard}
        renderFeatured={renderFeatured}
        refList={refList}
        fetch={fetchExhibitors}
        browse={{
          showBrowse: !isBookmarkOnly,
          onPressBrowseBy: () => setOpen(!menu.isOpen),
          onLayout: setHeaderHeight,
        }}
        placeholder={LanguageText.dynamic.kSearchNameBoothNo}
        onSearch={search}
      />
      {menu.isOpen && headerHeight > 0 && (
        <BrowsePanel top={headerHeight} rows={menu.rows} onClosed={() => setOpen(false)} />
      )}
    </View>
  );
}
