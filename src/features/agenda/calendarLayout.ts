import {Common} from '@/core/common/Common';
import {type SessionRecord} from '@/core/records/contentRecords';

export const ScheduleCalendarConstants = {
  secondsPerPoint: 12,
  /** Half an hour. */
  gridStep: 1800,
  columnWidth: 250,
  timeColumnWidth: 70,
  /** Points in a second, for the line at the present time. */
  nowFactor: 0.0833,
  nowTimer: 10_000,
  firstScroll: 300,
  /** How many seconds before the present time the grid is scrolled to. */
  secondsBeforeNow: 1000,
} as const;

const {secondsPerPoint, gridStep, columnWidth, timeColumnWidth} = ScheduleCalendarConstants;

const DAY = 86_400;

export type PlacedSession = {
  session: SessionRecord;
  /** In points from the top corner of the grid at its start. */
  layout: {left: number; top: number; width: number; height: number};
};

type Place = PlacedSession['layout'];

/** Sessions that only touch stand under each other. */
function isOverlapping({top, height}: Place, other: Place): boolean {
  const [bottom, otherBottom] = [top + height, other.top + other.height];
  return (
    (top >= other.top && top < otherBottom) ||
    (top < other.top && bottom > other.top) ||
    (bottom > other.top && bottom <= otherBottom)
  );
}

/** Gives each session the first column that none of the earlier ones beside it holds. */
export function getPositionOfSessions(sessions: readonly SessionRecord[], gridStart: number): PlacedSession[] {
  const placed: PlacedSession[] = [];
  for (const session of sessions) {
    const start = Common.dateToUnix(session.starttime_gmt);
    const layout: Place = {
      left: 0,
      top: (start - gridStart) / secondsPerPoint,
      width: columnWidth,
      height: (Common.dateToUnix(session.endtime_gmt) - start) / secondsPerPoint,
    };
    const taken = new Set(placed.filter(other => isOverlapping(layout, other.layout)).map(other => other.layout.left));
    while (taken.has(layout.left)) layout.left += columnWidth;
    placed.push({session, layout});
  }
  return placed;
}

/**
 * The sessions that a day's grid can show. A time that can't be read, or that lies days away, would make the grid
 * endless.
 */
export function sessionsOfDay(sessions: readonly SessionRecord[], scheduleDate: string): SessionRecord[] {
  const midnight = Common.dateToUnix(scheduleDate);
  return sessions.filter(({starttime_gmt, endtime_gmt}) => {
    const start = Common.dateToUnix(starttime_gmt);
    const end = Common.dateToUnix(endtime_gmt);
    return start >= midnight - DAY && start <= end && end <= midnight + 3 * DAY;
  });
}

/** The grid for some sessions, from the half hour in which the first begins to the one in which the last ends. */
export function calendarGrid(sessions: readonly SessionRecord[]) {
  const start =
    Math.floor(Math.min(...sessions.map(each => Common.dateToUnix(each.starttime_gmt))) / gridStep) * gridStep;
  const end = Math.ceil(Math.max(...sessions.map(each => Common.dateToUnix(each.endtime_gmt))) / gridStep) * gridStep;
  const steps = (end - start) / gridStep;
  const placed = getPositionOfSessions(sessions, start);
  return {
    /** Both ends and the lines in unix seconds. */
    start,
    end,
    lines: Array.from({length: steps + 1}, (_value, step) => start + step * gridStep),
    placed,
    width: Math.max(...placed.map(({layout}) => layout.left)) + columnWidth + timeColumnWidth,
    height: (steps * gridStep) / secondsPerPoint,
  };
}
