/*
 * Frames a directory of exhibitors or sponsors with its buttons, search, featured strip, empty
 * text and refresh, while the caller provides the rows and how they are drawn. The rows in info
 * come already filtered, sorted and searched. A typed text leaves through onSearch and comes back
 * as searched, so the caller's hook holds the state and this component none of that. The layout
 * chosen with the buttons applies to the list and to the header's margins alike.
 */
import {type ReactElement} from 'react';
import {View} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {CardStrip} from '@/features/common/components/CardStrip';
import {StripHeading} from '@/features/common/components/StripHeading';
import {StripPicture} from '@/features/common/components/StripPicture';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {useDirectoryButtons} from '../useDirectoryButtons';
import {type Recommended} from '../useRecommended';
import {DirectoryList, type DirectoryListProps} from './DirectoryList';
import {ExhibitorListHeader, type ExhibitorListHeaderProps} from './ExhibitorListHeader';

/**
 * The picked props travel to DirectoryList untouched through the rest spread. Props set after that
 * spread would win over one of the same name.
 */
type CompanyDirectoryProps<Row> = Pick<DirectoryListProps<Row>, 'keyOf' | 'isHeading' | 'renderCard' | 'refList'> & {
  type: 'exhibitor' | 'sponsor';
  title: string;
  /** What the filter, the order and the search leave of the directory. */
  info: {
    result: Row[];
    filterList: FilterGroupRecord[];
    filterCount: number;
    searched: string;
    sort?: string;
    recommended: Recommended;
  };
  /**
   * False leaves out the whole header, so the buttons, the search and the strip go together.
   */
  hasHeader?: boolean;
  /**
   * May be missing; spreading undefined adds nothing, and the header then gets the buttons alone.
   */
  browse?: Pick<ExhibitorListHeaderProps, 'showBrowse' | 'onPressBrowseBy' | 'onLayout'>;
  placeholder: string;
  onSearch: (text: string) => void;
  renderFeatured: (id: number) => ReactElement;
  /**
   * Called on focus and when the list is pulled down. What it resolves to is not read; new rows
   * arrive through info.
   */
  fetch: () => Promise<unknown>;
};

/** Writing so many takes longer than the usual spinner shows. */
const MANY = 1000;

/** The exhibitors or the sponsors, below their search and those whom the host or the back end puts first. */
export function CompanyDirectory<Row>({
  type,
  title,
  info: {result, filterList, filterCount, searched, sort, recommended},
  hasHeader = true,
  browse,
  placeholder,
  onSearch,
  renderFeatured,
  fetch,
  ...list
}: CompanyDirectoryProps<Row>) {
  useFetchOnFocus(fetch);
  // Who looks for something wants to see what was found.
  const {ids, isfeatured, isAwaited} = recommended;
  // With ids 4 and 9, no filter and an empty search the strip shows; one active filter or one
  // typed letter hides it.
  const hasStrip = ids.length > 0 && !filterCount && !searched;
  // The second argument says whether there is anything to filter by, the third how many filters
  // are on.
  const {isList, buttons} = useDirectoryButtons(type, filterList.length > 0, filterCount);
  // In line with the cards below.
  const marginHorizontal = isList ? SKMargin.m12 : SKMargin.m8;
  const name = Common.parseCurrentLanguageContent(title);
  // The wish is one string made of order, filter count and search, so a change in one of them
  // changes it: no sort, 2 filters and "abc" give ",2,abc". The longer refresh time starts above
  // MANY: 1000 rows still get undefined, 1001 get 5000.
  return (
    <DirectoryList
      {...list}
      rows={result}
      isList={isList}
      onRefresh={() => void fetch()}
      wish={[sort, filterCount, searched].join()}
      refreshTime={result.length > MANY ? 5000 : undefined}
      style={result.length ? clearOfButton.aboveBar : undefined}
      empty={{
        image: images.blankContents.noUsers,
        ...Common.composeNotFoundText(name, LanguageText.dynamic.kAppearSoonMsg),
      }}
      header={
        hasHeader ? (
          <View style={hasStrip && {marginBottom: 30}}>
            {hasStrip && <StripPicture />}
            <ExhibitorListHeader {...buttons} {...browse} />
            <AppSearchBar
              placeholder={placeholder}
              defaultValue={searched}
              onSearch={onSearch}
              style={{marginHorizontal, marginTop: 0}}
            />
            {hasStrip && (
              <>
                <StripHeading title={title} isfeatured={isfeatured} style={{marginHorizontal}} />
                <CardStrip ids={ids} isAwaited={isAwaited} renderCard={renderFeatured} margin={marginHorizontal} />
              </>
            )}
          </View>
        ) : null
      }
    />
  );
}
