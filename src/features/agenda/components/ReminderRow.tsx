/*
 * Shows a session's reminder as a row and opens a picker to set, change or remove it. The picker's
 * ids are the minutes themselves, so a choice goes straight to remind, with 0 standing for
 * removal. The current minutes come back from the same hook that takes the choice.
 */
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {showPicker} from '@/ui/pickers/showPicker';
import {useSessionReminder} from '../useSessionReminder';

/**
 * Both are minutes. Together they give 1375 / 5 = 275 choices, from 5 up to 1375, before the ones
 * too late are dropped.
 */
const STEP = 5;
const LONGEST = 1375;

/** The minutes before the session at which a reminder can still come. */
function timesAhead({starttime_gmt}: SessionRecord): number[] {
  // The last argument keeps the fraction. With 10.5 minutes left, 5 and 10 are offered; cut to 10,
  // the strict comparison would lose the 10. Once the session has started the difference is
  // negative and the result is empty.
  const left = dayjs.utc(starttime_gmt).diff(dayjs(), 'minute', true);
  return Array.from({length: LONGEST / STEP}, (_none, place) => (place + 1) * STEP).filter(time => time < left);
}

/** Says how long before a session the user is reminded, and lets that be changed. */
export function ReminderRow({session}: {session: SessionRecord}) {
  const {minutes, remind} = useSessionReminder(session);
  const {kRemiderBefore, kReminderSetNow, kReminderWhen, kRemoveReminder} = LanguageText.dynamic;
  // The times are worked out again at each press, so they fit that moment and not the last render.
  const choose = () =>
    showPicker<number>({
      title: kReminderWhen,
      data: [
        ...(minutes ? [{id: 0, title: kRemoveReminder, type: 'destructive' as const}] : []),
        ...timesAhead(session).map(id => ({id, title: Common.getTimeInWords(id)})),
      ],
      onSelect: id => void remind(id),
    });

  // A reminder already set keeps the row even when no time is left to choose, so it can still be
  // removed.
  if (!minutes && timesAhead(session).length === 0) return null;
  return (
    <CustomButton
      onPress={choose}
      style={[
        CommonStyles.row,
        CommonStyles.borderRadiusStandard,
        styles.row,
        BackgroundColor(SKColors.green200, 0.15),
      ]}
    >
      <SKIcon icon={SKIconType.reminder} size={SKFontSize.size16} color={SKColors.green200} />
      <SKTextLabel
        text={minutes ? fillText(kRemiderBefore, {TIME: Common.getTimeInWords(minutes).trim()}) : kReminderSetNow}
        fontSize={SKFontSize.size14}
        style={CommonStyles.flexOne}
      />
      <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size10} color={SKColors.grey400} />
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m8, paddingHorizontal: SKMargin.m12, minHeight: 44},
});
