/*
 * Draws one track's day as a grid of hours with session blocks on it. calendarGrid turns the
 * sessions into hour lines, placed blocks and a total size. The outer scroll view moves hours and
 * blocks up and down together, and the inner one moves only the blocks sideways. Scroll offsets
 * are kept as coarse parts, which decide the blocks to draw. An effect moves the grid to the
 * present hour, or to the top, when the day comes into view.
 */
import {useEffect, useEffectEvent, useMemo, useRef, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {type SessionRecord} from '@/core/records/contentRecords';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {calendarGrid, ScheduleCalendarConstants} from '@/features/agenda/calendarLayout';
import {useNowLine} from '@/features/agenda/useNowLine';
import {useScrollRest} from '@/platform/pagerRest';
import {selScheduleTimezone} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {EachSession} from './EachSession';

export type ScheduleCalendarViewProps = {
  data: SessionRecord[];
  /** "YYYY-MM-DD" */
  scheduleDate: string;
  trackid: number;
  /** The day is today. */
  showLive: boolean;
  /** Until then it waits out of sight. */
  isShown: boolean;
  openDetails: (session: SessionRecord) => void;
  onRefresh: () => void;
};

const {timeColumnWidth, nowFactor, secondsBeforeNow, firstScroll} = ScheduleCalendarConstants;
/**
 * Also gives the first hour label its room, since half of that label rises above the top of the
 * grid.
 */
const PADDING = SKMargin.m16;
/**
 * Serves as line height and for centring: half of it, 10, is taken off a label's top so that its
 * middle meets the hour line.
 */
const LABEL_HEIGHT = 20;
/** Blocks are drawn as far as this beyond the part of the grid that can be seen. */
const PART = 800;

/**
 * Offsets 0 to 799 give part 0, 800 to 1599 give part 1.
 */
const partAt = (offset: number) => Math.floor(offset / PART);
/**
 * Tests for overlap, so a long block that starts far above still counts. Part 1 covers the range
 * from 0 to 3200: a block at 3100 is drawn, one at 3200 is not, and one that ends exactly at 0 is
 * not either.
 */
const isNear = (part: number, from: number, length: number) =>
  from < (part + 3) * PART && from + length > (part - 1) * PART;

/** The grid scrolls both ways; the hours beside it only go up and down with it. */
export const ScheduleCalendarView = memo(function ScheduleCalendarView({
  data,
  scheduleDate,
  trackid,
  showLive,
  isShown,
  openDetails,
  onRefresh,
}: ScheduleCalendarViewProps) {
  const zone = useAppSelector(selScheduleTimezone);
  // Depends on the identity of data, so a caller that builds a new array on each render would have
  // the whole layout worked out again every time.
  const grid = useMemo(() => calendarGrid(data), [data]);
  const {start, lines, placed, width, height} = grid;
  const nowOffset = useNowLine(grid, showLive);
  // Compared with undefined because 0 is a valid offset, the very top of the grid.
  const showCurrentBar = nowOffset !== undefined;

  const scroller = useRef<ScrollView>(null);
  // As an effect event it reads the latest start and the clock when it runs, without being a
  // dependency of the effect below.
  const scrollToNow = useEffectEvent(() => {
    // Seconds since the first hour line, less a lead that keeps some of the past in view, turned
    // into points. Soon after the start this is negative, hence the limit at 0 in the next step.
    const y = (Date.now() / 1000 - start - secondsBeforeNow) * nowFactor;
    scroller.current?.scrollTo({y: Math.max(y, 0), animated: true});
  });
  useEffect(() => {
    if (!isShown) return undefined;
    // With no line for the present there is nothing to aim at, so another track or day starts at
    // the top, without animation.
    if (!showCurrentBar) {
      scroller.current?.scrollTo({y: 0, animated: false});
      return undefined;
    }
    const timer = setTimeout(() => scrollToNow(), firstScroll);
    // Stops a pending scroll when the day is hidden or the track changes before the delay is over.
    return () => clearTimeout(timer);
  }, [isShown, trackid, showCurrentBar, start]);

  const [row, setRow] = useState(0);
  const [column, setColumn] = useState(0);
  const sideways = useScrollRest(({x}) => setColumn(partAt(x)));
  // Runs on every scroll event, but React skips the render while the part number stays the same,
  // so only crossing a multiple of 800 draws again.
  const follow = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    setRow(partAt(nativeEvent.contentOffset.y));

  return (
    <ScrollView
      ref={scroller}
      scrollEventThrottle={16}
      onScroll={follow}
      showsVerticalScrollIndicator={false}
      refreshControl={<AppRefreshControl onRefresh={onRefresh} />}
      contentContainerStyle={styles.content}
    >
      <View style={[styles.hours, {height}]}>
        {lines.map((time, index) => (
          <SKTextLabel
            key={time}
            text={Common.toLocalDateTime(time * 1000, 'LT', 0, zone)}
            fontType="medium"
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
            textAlign="center"
            style={[styles.hour, {top: (index * height) / (lines.length - 1) - LABEL_HEIGHT / 2}]}
          />
        ))}
      </View>
      <ScrollView key={trackid} horizontal nestedScrollEnabled showsHorizontalScrollIndicator={false} {...sideways}>
        <View style={{width: width - timeColumnWidth, height}}>
          {lines.map((time, index) => (
            <View
              key={time}
              style={[styles.line, {top: (index * height) / (lines.length - 1)}, BackgroundColor(SKColors.grey100)]}
            />
          ))}
          {placed
            .filter(({layout}) => isNear(row, layout.top, layout.height) && isNear(column, layout.left, layout.width))
            .map(ea => (
              <EachSession
                key={ea.session.sessionid}
                ea={ea}
                scheduleDate={scheduleDate}
                showCurrentBar={showCurrentBar}
                openDetails={openDetails}
              />
            ))}
          {showCurrentBar && <View style={[styles.line, {top: nowOffset}, BackgroundColor(SKColors.red200)]} />}
        </View>
      </ScrollView>
    </ScrollView>
  );
});

/**
 * Hours and lines are placed absolutely in two boxes of equal height, by the same formula. With
 * five lines and a height of 400 the lines stand at 0, 100, 200, 300 and 400, and the labels start
 * at -10, 90 and so on. A change to one formula has to be made to the other.
 */
const styles = StyleSheet.create({
  content: {flexDirection: 'row', paddingVertical: PADDING},
  hours: {width: timeColumnWidth},
  hour: {position: 'absolute', start: 0, end: 0, lineHeight: LABEL_HEIGHT},
  line: {position: 'absolute', start: 0, end: 0, height: 1},
});
