/*
 * Lists the people who hold the interest given in the route, by matching the back end's answer
 * with the attendees visible in the store. A failed request shows a retry in place of the list.
 */
import {useRoute} from '@react-navigation/native';
import {useMemo} from 'react';
import {View} from 'react-native';

import {useAnswer} from '@/core/http/useAnswer';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selAllVisibleAttendeeIds} from '@/state/appAttendees/appAttendeesSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchUserInterests} from '@/state/operations/directoryOperations';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {PeopleList} from './components/PeopleList';
import {noAttendees} from './noAttendees';

/** The people who share an interest. */
export function AttendeesListByInterest() {
  const {interestid} = useRoute<ScreenRoute<'AttendeesListByInterest'>>().params.interest;
  const visible = useAppSelector(selAllVisibleAttendeeIds);
  const {value: holders, isLoading, hasFailed, ask} = useAnswer(fetchUserInterests, [interestid]);
  // Filtering `visible`, not the answer, keeps hidden people out and the order of the directory:
  // visible 5, 2, 9 with holders 9 and 5 gives 5, 9. Before the answer comes the set is empty, and
  // so is the list.
  const people = useMemo(() => {
    const ids = new Set(holders?.map(({appuserid}) => appuserid));
    return visible.filter(id => ids.has(id));
  }, [visible, holders]);
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {hasFailed ? (
        <NoAnswer image={images.blankContents.noUsers} onRetry={() => void ask()} />
      ) : (
        <PeopleList ids={people} empty={{loading: isLoading, ...noAttendees()}} />
      )}
    </View>
  );
}
