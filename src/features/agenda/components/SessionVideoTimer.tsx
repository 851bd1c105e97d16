/*
 * Shows the days, hours, minutes and seconds left until a UTC time and reports once when they run
 * out. An interval compares the start time with the clock every second. At zero it stops itself
 * and then calls onIntervalEnd.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type SessionVideoTimerProps = {
  /** In UTC. */
  startTime: string;
  /**
   * For a start that has already passed it is called at the first tick, about a second after
   * mounting, not during rendering.
   */
  onIntervalEnd: () => void;
};

/**
 * Whole seconds, rounded down and never below 0. Reading the clock anew each time keeps late or
 * skipped ticks from adding up to an error.
 */
const secondsTo = (startTime: string) => Math.max(0, Math.floor((dayjs.utc(startTime).valueOf() - Date.now()) / 1000));

/** Counts down to the start of a session. */
export function SessionVideoTimer({startTime, onIntervalEnd}: SessionVideoTimerProps) {
  const [seconds, setSeconds] = useState(() => secondsTo(startTime));
  // Calls the newest onIntervalEnd without being a dependency, so a new function from the parent
  // does not restart the interval.
  const end = useEffectEvent(onIntervalEnd);
  useEffect(() => {
    const timer = setInterval(() => {
      const left = secondsTo(startTime);
      setSeconds(left);
      if (left > 0) return;
      // Stopping comes before the report, so that no further tick can report a second time.
      clearInterval(timer);
      end();
    }, 1000);
    // Runs on unmounting and before a new startTime takes effect; clearing a timer that has
    // already stopped does no harm.
    return () => clearInterval(timer);
  }, [startTime]);

  const {kDay, kHrs, kMin, kSec} = LanguageText.dynamic;
  // Each part takes what the larger ones leave: 93,784 seconds give 1 day, 2 hours, 3 minutes and
  // 4 seconds. Days have no upper limit.
  const parts = [
    [kDay, Math.floor(seconds / 86_400)],
    [kHrs, Math.floor((seconds % 86_400) / 3600)],
    [kMin, Math.floor((seconds % 3600) / 60)],
    [kSec, seconds % 60],
  ] as const;
  return (
    <View accessibilityRole="timer" style={[CommonStyles.row, styles.row]}>
      {parts.map(([name, value], place) => (
        <View key={name} style={[CommonStyles.row, styles.row]}>
          {place > 0 && <SKTextLabel text=":" fontType="bold" color={SKColors.whiteNoChange} />}
          <View style={[CommonStyles.flexCenter, CommonStyles.borderRadiusStandard, styles.box]}>
            <SKTextLabel
              text={Common.n(value)}
              fontType="bold"
              fontSize={SKFontSize.size20}
              color={SKColors.whiteNoChange}
            />
            <SKTextLabel text={name} fontSize={SKFontSize.size10} color={SKColors.whiteNoChange} />
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m8},
  box: {minWidth: 52, paddingVertical: SKMargin.m8, backgroundColor: 'rgba(0, 0, 0, 0.35)'},
});
