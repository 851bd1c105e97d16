/*
 * Shows the user's bookmarks one menu tab at a time. The tabs come from the store, their names
 * fill the segment bar, and the index pressed there picks the record whose type decides which list
 * is rendered. Without a tab at that index, an empty message takes the place of the list.
 */
import {useState} from 'react';
import {SafeAreaView} from 'react-native-safe-area-context';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {LanguageText} from '@/core/language/LanguageText';
import {type MenuTabRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {ScheduleBookmark} from '@/features/agenda/components/ScheduleBookmark';
import {ExhibitorUI} from '@/features/exhibitors/ExhibitorUI';
import {SponsorUI} from '@/features/exhibitors/SponsorUI';
import {selBookmarkTabs} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {NewsBookmark} from './components/NewsBookmark';
import {AttendeeBookmark, SpeakerBookmark} from './components/PeopleBookmarks';
import {SocialBookmark} from './components/SocialBookmark';

/**
 * A tab of a type without a case here renders nothing, though its name still stands in the segment
 * bar. A new type from the selector therefore needs its own case.
 */
function BookmarksOf({name, type, tabid}: MenuTabRecord) {
  switch (type) {
    case 'sponsor':
      return <SponsorUI isBookmarkOnly title={name} />;
    case 'exhibitor':
      return <ExhibitorUI isBookmarkOnly title={name} />;
    case 'schedule':
      return <ScheduleBookmark title={name} apptabid={`${tabid}`} />;
    case 'news':
      return <NewsBookmark apptabid={`${tabid}`} title={name} />;
    case 'speaker':
      return <SpeakerBookmark appTabName={name} />;
    case 'social':
      return <SocialBookmark title={name} />;
    case 'attendee':
      return <AttendeeBookmark appTabName={name} />;
    default:
      return null;
  }
}

/** Everything that the user has bookmarked, by the event's menu. */
export function Bookmarks() {
  useFocusAnalytics('bookmarks');
  const tabs = useAppSelector(state => selBookmarkTabs(state, undefined));
  const [selected, setSelected] = useState(0);
  // Undefined when there are no tabs, which brings up the empty message. The `key` below mounts a
  // fresh list for each tab, so two tabs of the same type don't share scroll position or other
  // state.
  const tab = tabs[selected];
  const {kNoTextLC, kBookmarkText, kFoundText} = LanguageText.dynamic;
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {tabs.length > 0 && (
        <ScrollableSegment
          data={tabs.map(({name}) => name)}
          selectedIndex={selected}
          onPress={index => {
            // Comes before the state change, since a layout animation is set up for the layout
            // that follows.
            LayoutAnimationUtil.animateLinear();
            setSelected(index);
          }}
        />
      )}
      {tab ? (
        <BookmarksOf key={tab.tabid} {...tab} />
      ) : (
        <ListEmptyComponent
          title={`${kNoTextLC} ${kBookmarkText} ${kFoundText}`}
          subtitle=""
          image={images.blankContents.noSchedule}
        />
      )}
    </SafeAreaView>
  );
}
