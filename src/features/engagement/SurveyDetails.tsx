/*
 * Hosts the form for a survey that the route carries as a whole record, and goes back once the
 * form reports its submission.
 */
import {useRoute} from '@react-navigation/native';
import {View} from 'react-native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {SurveyForm} from './components/SurveyForm';

/** One survey, or a quiz. */
export function SurveyDetails() {
  // Leaving out ignoreAccess keeps the access notice mounted; only a truthy value drops it. The
  // form is keyed by formid, so answers to one survey can't carry over to another.
  const {survey, type, ignoreAccess} = useRoute<ScreenRoute<'SurveyDetails'>>().params;
  const {goBack} = useRootNavigation();
  return (
    <View style={[CommonStyles.mainScren, BackgroundColor(SKColors.grey50)]}>
      <SurveyForm key={survey.formid} survey={survey} type={type} onSubmit={goBack} />
      {!ignoreAccess && <AccessDenied menu={type} />}
    </View>
  );
}
