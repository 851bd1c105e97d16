/*
 * Wraps the recycling list for bookmarks and adds an empty message made from the tab's title.
 * Rows, keys and columns come from the caller, who also decides whether a pull may refresh.
 */
import {View} from 'react-native';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListProps} from '@/ui/lists/RecyclingList';

type BookmarkedListProps<Item> = Pick<
  RecyclingListProps<Item>,
  'data' | 'keyExtractor' | 'renderItem' | 'numColumns'
> & {
  /** Of the menu tab. */
  title: string;
  /**
   * An image as the bundler numbers it, not an address.
   */
  emptyImage: number;
  canRefresh?: boolean;
};

/**
 * Only triggers an event and returns nothing to wait for; new rows arrive through `data`.
 */
const refresh = () => Events.trigger(EventNames.UserStateChanged, false);

/** What the user has bookmarked of a menu tab. */
export function BookmarkedList<Item>({title, emptyImage, canRefresh = false, ...list}: BookmarkedListProps<Item>) {
  const texts = Common.composeNotFoundText(
    Common.parseCurrentLanguageContent(title),
    LanguageText.dynamic.kAppearSoonBookmarkMsg,
  );
  // The caller's props are spread first, so those set here win. Padding is added only when there
  // are rows, which leaves the empty message unshifted.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <RecyclingList
        {...list}
        showsVerticalScrollIndicator={false}
        refreshControl={canRefresh ? <AppRefreshControl onRefresh={refresh} /> : undefined}
        ListEmptyComponent={<ListEmptyComponent {...texts} image={emptyImage} />}
        contentContainerStyle={list.data?.length ? CommonStyles.paddingVertical12 : undefined}
      />
    </View>
  );
}
