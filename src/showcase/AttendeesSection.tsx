/*
 * Shows a long list of sample ids as attendee cells, where a touch names the id in a toast.
 */
import {useCallback} from 'react';

import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {sampleIds} from './sampleAttendees';

/** Ten thousand people in one list. */
export function AttendeesSection() {
  // Kept across renders, so the cells don't get a new onPress when the section renders again.
  const press = useCallback((id: number) => SKToastMsg.showToast({title: `Attendee ${id}`, type: 'success'}), []);
  return (
    <RecyclingList
      data={sampleIds}
      keyExtractor={String}
      renderItem={({item}) => <AttendeeCell appuserid={item} onPress={press} showRing showMessage />}
    />
  );
}
