import {useRoute} from '@react-navigation/native';
import {useEffect, useMemo, useState} from 'react';
import {View} from 'react-native';

import {useConnected} from '@/core/http/useConnected';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selAllVisibleAttendeeIds} from '@/state/appAttendees/appAttendeesSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchInterestHolders} from '@/state/operations/directoryOperations';
import {noAnswerTexts} from '@/state/operations/noAnswerTexts';
import {PeopleList} from './components/PeopleList';
import {noAttendees} from './noAttendees';

/** The people who share an interest. */
export function AttendeesListByInterest() {
  const {interestid} = useRoute<ScreenRoute<'AttendeesListByInterest'>>().params.interest;
  const visible = useAppSelector(selAllVisibleAttendeeIds);
  const [interested, setInterested] = useState<number[]>();
  const [isLoading, setLoading] = useState(true);
  const isConnected = useConnected();

  useEffect(() => {
    let isShown = true;
    void fetchInterestHolders(interestid).then(rows => {
      if (!isShown) return;
      // People who were found stay in sight when they can't be asked for again.
      if (rows) setInterested(rows.map(({appuserid}) => appuserid));
      setLoading(false);
    });
    return () => {
      isShown = false;
    };
  }, [interestid, isConnected]);

  const people = useMemo(() => {
    const ids = new Set(interested);
    return visible.filter(id => ids.has(id));
  }, [visible, interested]);
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <PeopleList ids={people} empty={{loading: isLoading, ...noAttendees(), ...(!interested && noAnswerTexts())}} />
    </View>
  );
}
