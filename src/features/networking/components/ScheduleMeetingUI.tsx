/*
 * Frames a booking of three steps. The schedule context says which step is on, and the matching
 * component is drawn below a progress bar. The steps get no props: they read and change that same
 * context, so the booking moves on when selectedDate.step changes there.
 */
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {SKPagination} from '@/ui/tabs/SKPagination';
import {useMeetingScheduleContext} from '../MeetingScheduleProvider';
import {StepMeetingDate} from './StepMeetingDate';
import {StepMeetingInfo} from './StepMeetingInfo';
import {StepMeetingSlots} from './StepMeetingSlots';

/**
 * The place in this list is the step number, from 0 to 2. StepMeetingSlots asks for step 2 by
 * number, so moving an entry changes where its button leads.
 */
const steps = [StepMeetingDate, StepMeetingSlots, StepMeetingInfo];

/** The present step of a booking, and how far that is. */
export function ScheduleMeetingUI({isEdit}: {isEdit: boolean}) {
  const {loading, selectedDate, backAction} = useMeetingScheduleContext();

  const {KRescheduleMeeting, KScheduleMeeting} = LanguageText.dynamic;
  useHeader({
    text: isEdit ? KRescheduleMeeting : KScheduleMeeting,
    left: NavButtonType.Back,
    actions: {[NavButtonType.Back]: backAction},
  });

  // Stands after the hooks, since React needs the same hooks in the same order on each render. A
  // step mounts only once loading is over.
  if (loading) return <ListEmptyComponent title={LanguageText.dynamic.KLoadingMeetingSlots} subtitle="" />;
  const Step = steps[selectedDate.step];
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <SKPagination
        showAsBar
        count={steps.length}
        current={selectedDate.step}
        activeColor={SKColors.green100}
        inactiveColor={SKColors.grey200}
        style={CommonStyles.narrow}
      />
      <Step />
    </SafeAreaView>
  );
}
