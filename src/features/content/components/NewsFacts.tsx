/*
 * Draws the small line above a news title: a tag for a featured item, then the date of creation.
 */
import {View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type NewsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SponsorTag} from '@/features/exhibitors/components/SponsorTag';

/** Whether the host puts the item forward, and when it was written. */
export function NewsFacts({news: {featured, createdon}}: {news: NewsRecord}) {
  // SponsorTag takes its text and colours from a category record, so the featured mark is dressed
  // up as one. It is built during the render, which lets the label follow the current language
  // texts.
  const ribbon = {
    membershiptitle: LanguageText.dynamic.kFeatured,
    bgcolor: colorWithOpacity(SKColors.grey400),
    textcolor: colorWithOpacity(SKColors.white),
  };
  // Boolean() matters here: a featured of 0 would otherwise be handed to the View as a bare
  // number, which React Native refuses outside a text.
  return (
    <View style={[CommonStyles.row, CommonStyles.marginTopStandard]}>
      {Boolean(featured) && <SponsorTag category_details={ribbon} style={CommonStyles.adjacentGap} />}
      <SKTextLabel
        text={Common.toLocalDateTime(createdon, 'MMM DD, YYYY')}
        fontSize={SKFontSize.size12}
        color={SKColors.grey400}
      />
    </View>
  );
}
