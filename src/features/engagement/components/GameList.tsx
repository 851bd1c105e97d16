/*
 * Wraps RecyclingList with the refresh control, spacing and empty states shared by the game's
 * lists. Missing data and empty data mean different things here: undefined leads to a loading or
 * retry view, an empty array to a text saying there is nothing yet.
 */
import {type RefObject} from 'react';
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList, type RecyclingListProps, type RecyclingListRef} from '@/ui/lists/RecyclingList';

/**
 * The row type is generic, so data, key and renderer must agree on one type.
 */
type GameListProps<Item> = Pick<RecyclingListProps<Item>, 'data' | 'keyExtractor' | 'renderItem'> & {
  refList?: RefObject<RecyclingListRef<Item> | null>;
  /** Of the menu tab: an empty list names what it lacks. */
  title: string;
  /**
   * Serves both the pull-down gesture and the retry button.
   */
  onRefresh: () => void;
  /** What the list should show could not be loaded. */
  hasFailed?: boolean;
};

/** Challenges, or places on the leaderboard. */
export function GameList<Item>({refList, title, onRefresh, hasFailed, ...list}: GameListProps<Item>) {
  const {kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  // The title may hold several languages, so it is reduced to the current one before it goes into
  // the empty text.
  const name = Common.parseCurrentLanguageContent(title);
  // While data is undefined, hasFailed alone separates a running load from a failed one. The row
  // padding is left out when there are no rows, so it can't shift the empty view.
  return (
    <RecyclingList
      {...list}
      ref={refList}
      showsVerticalScrollIndicator={false}
      refreshControl={<AppRefreshControl onRefresh={onRefresh} />}
      ListEmptyComponent={
        list.data ? (
          <ListEmptyComponent
            image={images.blankContents.noUsers}
            {...Common.composeNotFoundText(name, kEmptySetAddedPlaceholder, kCheckBackLater)}
          />
        ) : (
          <NoAnswer loading={!hasFailed} image={images.blankContents.noUsers} onRetry={onRefresh} />
        )
      }
      contentContainerStyle={list.data?.length ? styles.rows : undefined}
    />
  );
}

const styles = StyleSheet.create({rows: {paddingHorizontal: SKMargin.m12, paddingBottom: 92}});
