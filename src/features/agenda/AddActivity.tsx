/*
 * Draws the form for one activity and sends it on save. The route decides the mode: with an
 * activity in its params the form edits that one, without it the draft starts as a new one. Each
 * field writes its change into the draft and reads its default value back from there, so the draft
 * is the single holder of what the user has typed. Saving checks the title and the session, builds
 * the record to send and leaves the screen once the draft reports success.
 */
import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type ActivityRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useDraft} from '@/state/appDrafts/useDraft';
import {changesOf} from '@/state/forms/ownChanges';
import {newActivity, saveActivity} from '@/state/operations/activityOperations';
import {hasSession} from '@/state/requests';
import {useHeader} from '@/ui/header/useHeader';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PageLoading} from '@/ui/web/PageLoading';
import {DateField} from './components/DateField';

/** Adds an activity of the user's own, or changes the one handed over. */
export function AddActivity() {
  // Undefined when the user adds an activity. The header text, the draft's id and the shape of the
  // saved record all hang on it.
  const given = useRoute<ScreenRoute<'AddActivity'>>().params?.activity;
  const {goBack} = useRootNavigation();
  // The state is never set again, so this stays the record as it was on opening, and save can
  // compare the draft with it. The order of the spread matters: a given title 'Tea' replaces the
  // empty one, while an undefined given adds nothing and leaves both texts empty.
  const [opened] = useState((): Partial<ActivityRecord> => ({title: '', description: '', ...given}));
  // The id keeps the draft tied to the activity being edited. A new one has no id yet and passes
  // newActivity instead.
  const draft = useDraft({
    kind: 'activity',
    id: given?.activityid,
    start: () => opened,
    thing: given ? undefined : newActivity,
  });
  const {content: activity, isReady} = draft;
  // Hands over just the changed field, such as {title: 'Tea'}, and ignores the previous content
  // that the callback could take.
  const change = (changes: typeof activity) => draft.change(() => changes);

  const texts = LanguageText.dynamic;
  useHeader(!!given && {text: texts.kEditActivity});

  // An edit sends the id and what changesOf finds between the opened record and the draft, a new
  // activity goes out whole. Each early return leaves the screen open with the draft as it is.
  const save = async () => {
    if (!activity.title) return SKToastMsg.showToast({title: texts.kEnterTitleOfActivity});
    if (!hasSession()) return undefined;
    // The rest can have been changed on another device of the user's.
    const written = given ? {activityid: given.activityid, ...changesOf(opened, activity)} : activity;
    // Three outcomes are told apart: null ends quietly with no toast, another falsy value shows
    // the error, and a truthy one confirms and goes back. The null check has to come first, since
    // null is falsy too.
    const isSaved = await draft.send(written, saveActivity);
    if (isSaved === null) return undefined;
    if (!isSaved) return SKToastMsg.showToast({title: texts.kSomethingWentWrongMsg, type: 'error'});
    SKToastMsg.showToast({title: texts.kActivityAddedSuccess, type: 'success'});
    return goBack();
  };

  // The inputs take their text as defaultValue, which React Native reads when they mount. Drawn
  // before the draft is ready, they could keep the wrong text.
  if (!isReady) return <PageLoading />;
  return (
    <SKKeyboardAwareScrollView
      style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}
      contentContainerStyle={[CommonStyles.narrow, styles.form]}
    >
      <SKTextInput
        title={texts.KTitle}
        placeholder={texts.kEnterTitleOfActivity}
        maxLength={100}
        defaultValue={activity.title}
        onChangeText={title => change({title})}
      />
      <SKTextInput
        title={texts.KdescriptionText}
        placeholder={texts.kWriteDescription}
        multiline
        maxLength={1500}
        defaultValue={activity.description}
        onChangeText={description => change({description})}
        containerStyle={styles.description}
      />
      <DateField
        title={texts.kStartDate}
        placeholder={texts.kStartDatePlaceholder}
        day={activity.startdate}
        onChange={startdate => change({startdate})}
      />
      <DateField
        title={texts.kEndDate}
        placeholder={texts.kEndDatePlaceholder}
        day={activity.enddate}
        onChange={enddate => change({enddate})}
      />
      <SKTextInput
        title={texts.kLocation}
        placeholder={texts.kEnterActivityLocation}
        defaultValue={activity.location}
        onChangeText={location => change({location})}
      />
      <SKButton text={texts.kSaveText} showLoader={draft.isSending} onPress={() => void save()} />
    </SKKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({form: {padding: SKMargin.m16, gap: SKMargin.m16}, description: {height: 120}});
