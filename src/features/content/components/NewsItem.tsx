/*
 * Draws a news item as a card for a list, with the picture on top, the facts line, the title and
 * the first lines of the text. The whole card is one button that opens the item by its id. It
 * holds no state, and the caller can change the outer style and the length of the text.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {openNewsWithId} from '@/app/services/push/openContent';
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type NewsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {NewsFacts} from './NewsFacts';

/**
 * The caller supplies no touch handler, since the card opens its item itself.
 */
type NewsItemProps = {
  /**
   * The id, picture, title and text are read here, and the whole record goes on to NewsFacts for
   * the date and the featured mark.
   */
  item: NewsRecord;
  /**
   * Comes last in the style list of the card, so it wins over the margins and background set
   * there.
   */
  style?: StyleProp<ViewStyle>;
  /** Of the text. */
  numberOfLines?: number;
};

/** A news item with the beginning of its text. */
export function NewsItem({item, style, numberOfLines = 3}: NewsItemProps) {
  // The text keeps to 3 lines unless the caller passes another numberOfLines.
  const {newsid, newsimage, newstitle, newscontent} = item;
  // Opening goes through openNewsWithId with the id alone, so the card needs no tab id or route
  // name.
  return (
    <CustomButton
      onPress={() => openNewsWithId(newsid)}
      style={[
        CommonStyles.hideOverflow,
        CommonStyles.borderRadiusStandard,
        CommonStyles.marginHorizontal12,
        CommonStyles.marginTopStandard,
        BackgroundColor(),
        style,
      ]}
    >
      {Common.isHavingContent(newsimage) && (
        <AppImage
          source={NetworkAPI.getFilePath(newsimage)}
          resizeMode="cover"
          style={[styles.picture, BackgroundColor(SKColors.grey100)]}
        />
      )}
      <View style={[CommonStyles.paddingStandard, styles.texts]}>
        <NewsFacts news={item} />
        <SKTextLabel
          text={newstitle}
          shouldParse
          fontType="medium"
          fontSize={SKFontSize.size14}
          style={CommonStyles.marginTop8}
        />
        <SKTextViewMore
          text={newscontent}
          shouldParse
          fontSize={SKFontSize.size12}
          numberOfLines={numberOfLines}
          // A touch anywhere opens the item.
          disabled
          style={CommonStyles.marginTopSmall}
        />
      </View>
    </CustomButton>
  );
}

/**
 * A card 332 wide gets a picture 332 / 1.66 = 200 high. The texts drop their top padding because
 * NewsFacts already has a margin above it.
 */
const styles = StyleSheet.create({
  picture: {width: '100%', aspectRatio: 1.66},
  texts: {paddingTop: 0},
});
