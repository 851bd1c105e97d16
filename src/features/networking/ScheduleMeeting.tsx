import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {ScheduleMeetingUI} from './components/ScheduleMeetingUI';
import {MeetingScheduleProvider} from './MeetingScheduleProvider';

/** Books a meeting with a person or a company, or moves one to another time. */
export function ScheduleMeeting() {
  const {userid, id, other} = useRoute<ScreenRoute<'ScheduleMeeting'>>().params;
  return (
    // Somebody else's page begins anew when a link hands another person to the open screen.
    <MeetingScheduleProvider key={`${userid} ${id}`} userid={userid} id={id} other={other}>
      <ScheduleMeetingUI isEdit={id !== undefined} />
    </MeetingScheduleProvider>
  );
}
