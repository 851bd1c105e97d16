/*
 * Draws the sheet around what `useAttendeeList` delivers: the ids to show, the points by id, and
 * the function that takes the search text. Typing goes from the search bar to the hook, which
 * hands back the ids for the list, and each row gets its points from the map by id. The list's
 * height is worked out from the number of people asked for, not from those found, so the sheet
 * doesn't jump while the user searches.
 */
import {useCallback} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {useStore} from 'react-redux';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {type RootState} from '@/state/store';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {Sheet} from '@/ui/popups/Sheet';
import {AttendeeListRow} from './AttendeeListRow';
import {type AttendeeListRequest, useAttendeeList} from './useAttendeeList';

/** Fewer users are seen at a glance. */
const SEARCH_ABOVE = 10;
const ROW_HEIGHT = 90;
/**
 * Kept free of the list, though the list may always have the height of one row. In a window 800
 * high the list gets at most 400: 3 people take 270, while 11 would need 990 and scroll within
 * 400. At a height of 450 the remaining 50 is raised to 90.
 */
const ROOM_ABOVE = 400;

/** A sheet with users, who may be ranked by their points. */
export function AttendeeList({modalId, ...request}: AttendeeListRequest & {modalId?: string}) {
  const {data, title, onInfoPress} = request;
  const store = useStore<RootState>();
  const {height} = useWindowDimensions();
  const {ids, points, search} = useAttendeeList(request, modalId);
  // Counts the people asked for, so the search bar stays when a search leaves only a few rows.
  const hasSearch = data.length > SEARCH_ABOVE;
  // Looks the person up when the button is pressed, so the sheet needs no subscription to
  // attendees. The callback stays the same between renders as long as `onInfoPress` and the store
  // do, which spares the rows a changed prop.
  const showInfo = useCallback(
    (id: number) => onInfoPress?.(selAttendeeById(id)(store.getState())),
    [onInfoPress, store],
  );

  return (
    <Sheet>
      <View style={CommonStyles.paddingVertical12}>
        {title ? (
          <View
            style={[
              CommonStyles.alignSelfStart,
              CommonStyles.marginHorizontal12,
              !hasSearch && CommonStyles.marginBottom12,
              styles.title,
              BackgroundColor(SKColors.theme),
            ]}
          >
            <SKTextLabel text={title} shouldParse fontType="medium" color={colorOnTheme()} accessibilityRole="header" />
          </View>
        ) : null}
        {hasSearch && (
          <AppSearchBar
            placeholder={LanguageText.dynamic.kSearchText}
            onSearch={search}
            style={CommonStyles.marginHorizontal12}
          />
        )}
        <View style={{height: Math.min(Math.max(height - ROOM_ABOVE, ROW_HEIGHT), data.length * ROW_HEIGHT)}}>
          <RecyclingList
            data={ids}
            extraData={points}
            ListEmptyComponent={ListEmptyComponent({title: LanguageText.dynamic.kNoResultsFound})}
            keyExtractor={String}
            showsVerticalScrollIndicator={false}
            renderItem={({item}) => (
              <AttendeeListRow
                appuserid={item}
                points={points.get(item)}
                onInfoPress={onInfoPress ? showInfo : undefined}
              />
            )}
          />
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  title: {borderRadius: 16, paddingHorizontal: SKMargin.m12, paddingVertical: 2},
});
