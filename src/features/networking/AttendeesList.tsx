/*
 * Shows the attendees who can be found, with a search bar, a row of tags and a filter button.
 * `useAttendeeInfo` supplies the ids and the choices that narrow them, and the screen only lays
 * them out. Fresh data is asked for by an event: on focus, at an interval while the screen has
 * focus, and when the user refreshes the list.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {buildValue} from '@/platform/buildConfig';
import {useAppSelector} from '@/state/hooks';
import {noAnswerTexts} from '@/state/operations/noAnswerTexts';
import {FilterButton} from '@/ui/filter/FilterButton';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useFreshStart} from '@/ui/lists/useFreshStart';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {TagsView} from '@/ui/pickers/TagsView';
import {PeopleList} from './components/PeopleList';
import {noAttendees} from './noAttendees';
import {useAttendeeInfo} from './useAttendeeInfo';

/** Whoever hides meanwhile leaves an open list after this time at the latest. */
const REFRESH_EVERY = 35_000;

/**
 * Nothing is returned to the caller; the new people arrive through the store. Only a refresh by
 * the user's own hand passes true.
 */
const refresh = (force: boolean) => Events.trigger(EventNames.RefreshAttendees, force);

/** Everybody at the event who wants to be found. */
export function AttendeesList() {
  const {title = ''} = useRoute<ScreenRoute<'Attendees'>>().params;
  const hasFocus = useScreenFocus();
  // Counts as loading only while there is nobody to show, so the repeated refreshes don't disturb
  // a filled list.
  const isLoading = useAppSelector(({appAttendees}) => appAttendees.loading && !appAttendees.ids.length);
  const directory = useAttendeeInfo();
  const {dataList, isNearby, filterCount, searched, searchAttendee, selectedTag} = directory;
  const list = useRef<RecyclingListRef<number>>(null);
  // One string stands for all that narrows the list: tag 4, two filters and the search "ann" give
  // "4,2,ann". People who come or go leave it unchanged, so a refresh isn't taken for a new
  // choice.
  useFreshStart(list, [selectedTag, filterCount, searched].join());

  useFetchOnFocus(() => refresh(false));
  // The timer lives only as long as the focus. Without the cleanup each return to the screen would
  // add another one, and hidden screens would go on asking. The first tick comes 35 seconds after
  // the focus, as the fetch on focus covers the start.
  useEffect(() => {
    if (!hasFocus) return undefined;
    const timer = setInterval(() => refresh(false), REFRESH_EVERY);
    return () => clearInterval(timer);
  }, [hasFocus]);

  useHeader({
    left: NavButtonType.Menu,
    text: title,
    secondRight: <FilterButton count={filterCount} filter={{type: 'attendee'}} />,
    right: NavButtonType.Search,
  });

  // The texts for a failed request are spread last in `empty`, so they replace those for an empty
  // list. Without a failure, spreading false adds nothing.
  return (
    <MenuScreen refList={list}>
      <AppSearchBar
        placeholder={LanguageText.dynamic.kSearchAttendee}
        defaultValue={searched}
        onSearch={searchAttendee}
      />
      {!buildValue('HIDE_ATTENDEE_HORIZONTAL_FILTER') && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={CommonStyles.noFlex}
          contentContainerStyle={styles.tags}
        >
          <TagsView
            arrTags={directory.allTags}
            arrSelected={[{interestid: selectedTag}]}
            onSelect={directory.applyFilter}
          />
        </ScrollView>
      )}
      <PeopleList
        ref={list}
        ids={dataList}
        distances={isNearby ? directory.nearbyDistance : undefined}
        empty={{loading: isLoading, ...noAttendees(isNearby), ...(directory.hasFailed && noAnswerTexts())}}
        onRefresh={() => refresh(true)}
      />
    </MenuScreen>
  );
}

const styles = StyleSheet.create({tags: {paddingStart: SKMargin.m8, paddingBottom: SKMargin.m8}});
