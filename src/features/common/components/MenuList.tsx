import {type RefObject} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListProps, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';

type MenuListProps<Item> = Omit<
  RecyclingListProps<Item>,
  'data' | 'ref' | 'refreshControl' | 'ListEmptyComponent' | 'contentContainerStyle' | 'onRefresh'
> & {
  data: Item[];
  refList: RefObject<RecyclingListRef<Item> | null>;
  /** Of the menu tab: an empty list names what it lacks. */
  title: string;
  emptyImage: number;
  /** Loads the rows anew: when the menu opens the list, and when that is pulled. */
  onRefresh: () => void;
  /** Of the rows together. */
  style?: StyleProp<ViewStyle>;
};

/** What a menu tab lists: it can be pulled to load anew, and says when there is nothing yet. */
export function MenuList<Item>({data, refList, title, emptyImage, onRefresh, style, ...list}: MenuListProps<Item>) {
  useFetchOnFocus(onRefresh);
  const {kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  return (
    <RecyclingList
      {...list}
      ref={refList}
      data={data}
      ListEmptyComponent={
        <ListEmptyComponent
          image={emptyImage}
          {...Common.composeNotFoundText(
            Common.parseCurrentLanguageContent(title),
            kEmptySetAddedPlaceholder,
            kCheckBackLater,
          )}
        />
      }
      showsVerticalScrollIndicator={false}
      refreshControl={<AppRefreshControl onRefresh={onRefresh} />}
      contentContainerStyle={data.length ? [clearOfButton.aboveBar, style] : undefined}
    />
  );
}
