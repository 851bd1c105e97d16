/*
 * Lists the user's activities from the store and lets each one be edited or deleted. The fetch
 * given to useLoaded brings them in, while the rows themselves are read from the store. A card's
 * more button opens a picker, which leads either to the edit screen or to a confirmation. After a
 * deletion the same fetch runs again.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ActivityRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {askFirst} from '@/core/ui/askFirst';
import {endDeleted} from '@/state/appDrafts/drafts';
import {fetchMyActivities} from '@/state/appUser/appUserThunks';
import {useAppSelector} from '@/state/hooks';
import {deleteActivity, newActivity} from '@/state/operations/activityOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {useLoaded} from '@/state/useLoaded';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {noAnswerOptions} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {showPicker} from '@/ui/pickers/showPicker';
import {ActivityCard} from './ActivityCard';

const keyOf = ({activityid}: ActivityRecord) => `${activityid}`;

/** What the user has planned beside the event's sessions. */
export function MyActivity() {
  const {navigate} = useRootNavigation();
  const activities = useAppSelector(state => state.appUser.activities);
  // These flags only choose what an empty list says; rows already in the store show whatever the
  // flags are.
  const {isKnown, hasFailed, refresh} = useLoaded(fetchMyActivities);

  const askToDelete = (activity: ActivityRecord) => {
    const {kDeleteActivity, kDeleteActivityConfirmation, kDeleteText} = LanguageText.dynamic;
    // Passed on as a callback, so nothing is deleted before the question has been answered.
    const remove = async () => {
      // A refused deletion ends here with a message; the draft and the list stay as they were.
      if (!(await deleteActivity(activity.activityid))) return showNoAnswer();
      endDeleted(activity, newActivity, 'activity');
      return void refresh();
    };
    askFirst({title: kDeleteActivity, desc: kDeleteActivityConfirmation, primary: kDeleteText}, remove);
  };
  const offerActions = (activity: ActivityRecord) => {
    const {kEdit, kDeleteText} = LanguageText.dynamic;
    // Without "as const" the value would widen to string, which is no valid textAlign.
    const txtStyle = {textAlign: 'center'} as const;
    showPicker({
      data: [
        {id: 1, title: kEdit, txtStyle},
        {id: 2, title: kDeleteText, type: 'destructive', txtStyle},
      ],
      // The sheet has gone before the next thing comes.
      onSelect: id =>
        requestAnimationFrame(() => (id === 1 ? navigate('AddActivity', {activity}) : askToDelete(activity))),
    });
  };

  const {kNoActivityText, kEmptyActivity} = LanguageText.dynamic;
  // A failed load offers another try instead of claiming that nothing is planned. While neither
  // flag is set the list gets no empty component at all, so the first load does not flash a wrong
  // text.
  const emptyTexts = hasFailed
    ? noAnswerOptions(() => void refresh())
    : {title: kNoActivityText, subtitle: kEmptyActivity};
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
      <RecyclingList
        data={activities}
        keyExtractor={keyOf}
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={
          isKnown || hasFailed ? ListEmptyComponent({...emptyTexts, image: images.blankContents.noSchedule}) : undefined
        }
        renderItem={({item}) => <ActivityCard activity={item} onMore={offerActions} />}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({list: {paddingBottom: 24}});
