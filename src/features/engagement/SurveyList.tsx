/*
 * Lists surveys from the store and opens the one that is tapped, or asks the user to sign in
 * first. The same list serves two routes: with survey ids it stands in a plain view, without them
 * it is wrapped in the menu's screen. Pulling down triggers an event instead of fetching here, and
 * new surveys arrive through the selector.
 */
import {useRoute} from '@react-navigation/native';
import {useRef} from 'react';
import {View} from 'react-native';

import {openSurveyWithId} from '@/app/services/push/openContent';
import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type SurveyRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {MenuList} from '@/features/common/components/MenuList';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {selSurveyByIds} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {SurveyCard} from './components/SurveyCard';

/** The surveys come with the event's content. */
const refresh = () => Events.trigger(EventNames.UserStateChanged, false);

/**
 * The user id is read at the moment of the tap, so signing in while the list is open takes effect
 * without a new render.
 */
function open({formid}: SurveyRecord): void {
  if (NetworkAPI.userAccess.userId) openSurveyWithId(formid);
  else Events.trigger(EventNames.OpenSignIn);
}

/** The surveys of the event, or those of a session. */
export function SurveyList() {
  const {params} = useRoute<ScreenRoute<'Survey'> | ScreenRoute<'SurveyList'>>();
  // Only one of the two route types carries surveyids, hence the check with "in". An empty array
  // still counts as a session's list, because only a missing value selects the menu layout.
  const ids = 'surveyids' in params ? params.surveyids : undefined;
  const surveys = useAppSelector(state => selSurveyByIds(state, {ids}));
  // Shared by the list and the surrounding MenuScreen, so both refer to the same list instance.
  const list = useRef<RecyclingListRef<SurveyRecord>>(null);

  const content = (
    <MenuList
      refList={list}
      title={LanguageText.dynamic.kSurveyText}
      emptyImage={images.blankContents.noUsers}
      data={surveys}
      keyExtractor={({formid}) => `${formid}`}
      renderItem={({item}) => (
        <SurveyCard survey={item} isClosed={Common.isDateInPast(item.settingsjson?.enddate)} onPress={open} />
      )}
      onRefresh={refresh}
      style={CommonStyles.paddingAverage}
    />
  );
  if (!ids) return <MenuScreen refList={list}>{content}</MenuScreen>;
  return <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>{content}</View>;
}
