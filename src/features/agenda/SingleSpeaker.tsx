/*
 * Shows one speaker in the cell that is otherwise fit for several, told here that it is the first
 * of one. The speaker comes complete from the route. The screen measures itself and passes its
 * height on to the cell.
 */
import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {SpeakerGridCell} from './components/SpeakerGridCell';

/** The page of one speaker. */
export function SingleSpeaker() {
  const {speakerDetails} = useRoute<ScreenRoute<'SingleSpeaker'>>().params;
  const {speakerid} = speakerDetails;
  // 0 until the first layout, so the cell is drawn once without a real height and again with the
  // measured one. A later change of size comes in the same way.
  const [height, setHeight] = useState(0);
  useFocusAnalytics('speakers', speakerid);

  // The bookmark button takes the second place on the right only if the user has that feature.
  // Otherwise a falsy value goes there.
  useHeader({
    text: LanguageText.dynamic.kSpeakerText,
    right: NavButtonType.Search,
    secondRight: EVENT_CONSTANTS.hasUserFeature?.bookmarks && (
      <BookmarkButton type="speaker" typeid={speakerid} style={() => CommonStyles.btnBoomarkNav} />
    ),
  });

  // The key remounts the cell when the route brings another speaker, so no state of the previous
  // one carries over.
  return (
    <View
      onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
      style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}
    >
      <SpeakerGridCell key={speakerid} item={speakerDetails} index={0} totalSpeakers={1} height={height} />
      <AccessDenied menu="speaker" />
    </View>
  );
}
