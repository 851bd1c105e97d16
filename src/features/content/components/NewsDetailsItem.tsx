/*
 * Shows one news item in full as a scrolling page: picture, date line, title and text. It keeps no
 * state and reads everything from the record it is given, so a changed record shows at once.
 * NewsFacts draws the line above the title, and links in the text are detected, which the shorter
 * list cards do not ask for.
 */
import {ScrollView, StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type NewsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {NewsFacts} from './NewsFacts';

/** A news item with its whole text. */
export function NewsDetailsItem({news}: {news: NewsRecord}) {
  // The picture block depends on newsimage having content; without it the page starts with the
  // facts line.
  const {newsimage, newstitle, newscontent} = news;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={[CommonStyles.flexOne, CommonStyles.borderRadiusStandard, BackgroundColor()]}
    >
      {Common.isHavingContent(newsimage) && (
        <AppImage
          source={NetworkAPI.getFilePath(newsimage)}
          resizeMode="cover"
          style={[styles.picture, BackgroundColor(SKColors.grey100)]}
        />
      )}
      <View style={[CommonStyles.paddingStandard, styles.texts]}>
        <NewsFacts news={news} />
        <SKTextLabel
          text={newstitle}
          shouldParse
          fontType="medium"
          accessibilityRole="header"
          style={CommonStyles.marginTop8}
        />
        <SKTextDetector
          text={newscontent}
          shouldParse
          dataDetectorType="link"
          fontSize={SKFontSize.size14}
          style={CommonStyles.marginTopStandard}
        />
      </View>
    </ScrollView>
  );
}

/**
 * The height of the picture follows from its width: 334 wide gives 334 / 1.67 = 200 high. The top
 * padding of the texts is 0 because NewsFacts brings its own top margin, and both together would
 * leave a double gap.
 */
const styles = StyleSheet.create({
  picture: {width: '100%', aspectRatio: 1.67},
  texts: {paddingTop: 0},
});
