/*
 * Fills the navigation header of a schedule: a two-part switch takes the place of the title, and
 * the buttons beside it depend on the part that is chosen. The caller owns the state, so segment
 * and view come in as values while taps go back out through setSegment and changeView. On segment
 * 0 the right side holds the view picker and the filter button, on any other a search button.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKMargin} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {FilterButton} from '@/ui/filter/FilterButton';
import {HeaderAction} from '@/ui/header/HeaderAction';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {showPicker} from '@/ui/pickers/showPicker';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';
import {type ScheduleView, scheduleViews} from './scheduleTracks';

type ScheduleHeader = {
  navId: string;
  title: string;
  /** 0 for the schedule, 1 for the user's own agenda. */
  segment: number;
  setSegment: (segment: number) => void;
  filterCount: number;
  view: ScheduleView;
  changeView: (id: number) => void;
};

/** In the order of `scheduleViews`. */
function viewOptions() {
  // Read on each call and not once when the module loads, so the titles are whatever
  // LanguageText.dynamic holds at that moment.
  const {kShowByTracks, kShowByTime, kShowAsCalendar} = LanguageText.dynamic;
  return [
    {id: 0, title: kShowByTracks, icon: SKIconType.list},
    {id: 1, title: kShowByTime, icon: SKIconType.clock15},
    {id: 2, title: kShowAsCalendar, icon: SKIconType.calendar},
  ];
}

/** The header of a schedule: the switch to the user's agenda, the view and the filter. */
export function useScheduleHeader({navId, title, segment, setSegment, filterCount, view, changeView}: ScheduleHeader) {
  // This position serves both as the picker's selection and as the index into the options for the
  // button's label. The view must therefore be in scheduleViews, as indexOf would otherwise give
  // -1, for which there is no option. Changing the order of either list alone would mismatch
  // labels and views.
  const selected = scheduleViews.indexOf(view);
  const {kMyAgenda} = LanguageText.dynamic;
  const chooseView = () => showPicker({data: viewOptions(), selected, onSelect: changeView});

  const select = (index: number) => {
    // Comes before the state change, so that the layout which follows from the new segment is the
    // one animated.
    LayoutAnimationUtil.animateLinear();
    setSegment(index);
  };
  useHeader({
    left: NavButtonType.Menu,
    name: title,
    text: (
      <SegmentedControl
        tabs={[title, kMyAgenda]}
        currentIndex={segment}
        onChange={select}
        height={40}
        style={styles.segments}
      />
    ),
    ...(segment === 0
      ? {
          secondRight: (
            <HeaderAction
              icon={SKIconType.filter}
              iconStyle={TextColor(SKColors.grey700)}
              accessibilityLabel={viewOptions()[selected].title}
              onPress={chooseView}
            />
          ),
          right: <FilterButton count={filterCount} filter={{type: navId}} />,
        }
      : {right: NavButtonType.Search}),
  });
}

const styles = {segments: {flex: 1, width: 'auto', marginHorizontal: SKMargin.m8}} as const;
