/*
 * Lists the bookmarked news of a menu tab and opens the one that is touched. The list comes from
 * the store through a selector, so the screen renders again when the selected value changes.
 * BookmarkedList gets the data, the empty picture and a render function, and that function hands
 * the shared open callback to the cards. A card reports its newsid upwards and leaves the
 * navigation to the parent, which knows the tab.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type NewsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selNewsList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {BookmarkedList} from './BookmarkedList';

/** The bookmarked news of a menu tab. */
export function NewsBookmark({apptabid, title}: {apptabid: string; title: string}) {
  // The tab id and bookmarkOnly both go into the selection, so nothing is filtered again here and
  // the list shows what the selector returns.
  const news = useAppSelector(state => selNewsList(state, {id: apptabid, type: 'news', bookmarkOnly: true}));
  // The detail route gets the tab id with the news id, and fromBookmark marks that it was reached
  // from this list.
  const open = (id: number) => NavigationUtil.navigate('NewsDetail', {apptabid, id, fromBookmark: true});
  return (
    <BookmarkedList
      title={title}
      emptyImage={images.blankContents.noNews}
      canRefresh
      data={news}
      keyExtractor={({newsid}) => `${newsid}`}
      renderItem={({item}) => <NewsCard item={item} onPress={open} />}
    />
  );
}

/**
 * A row with the picture at the start and the texts beside it. Without a newsimage the picture is
 * left out altogether and the flexOne column takes the whole width.
 */
function NewsCard({item, onPress}: {item: NewsRecord; onPress: (newsid: number) => void}) {
  const {newsid, newsimage, newstitle, newscontent, createdon} = item;
  return (
    <CustomButton
      onPress={() => onPress(newsid)}
      style={[
        CommonStyles.flexRow,
        CommonStyles.hideOverflow,
        CommonStyles.borderRadiusStandard,
        styles.card,
        BackgroundColor(),
      ]}
    >
      {Common.isHavingContent(newsimage) && (
        <AppImage
          source={NetworkAPI.getImagePath(newsimage, 30)}
          resizeMode="cover"
          isStatic
          style={[styles.picture, BackgroundColor(SKColors.grey100)]}
        />
      )}
      <View style={[CommonStyles.flexOne, styles.texts]}>
        <SKTextLabel text={newstitle} shouldParse fontType="medium" fontSize={SKFontSize.size14} numberOfLines={2} />
        <SKTextDetector text={newscontent} shouldParse fontSize={SKFontSize.size12} numberOfLines={3} />
        <View style={[CommonStyles.row, CommonStyles.justifySpaceBetween]}>
          <SKTextLabel
            text={Common.toLocalDateTime(createdon, 'MMM DD, YYYY')}
            fontSize={SKFontSize.size10}
            color={SKColors.grey300}
          />
          <BookmarkButton type="news" typeid={newsid} />
        </View>
      </View>
    </CustomButton>
  );
}

/**
 * The picture has a width but no height of its own, so its height has to come from the row, which
 * minHeight keeps at 100 or more even for a short text.
 */
const styles = StyleSheet.create({
  card: {minHeight: 100, marginHorizontal: SKMargin.m12, marginBottom: SKMargin.m12},
  picture: {width: 100},
  texts: {padding: SKMargin.m8, gap: SKMargin.m4},
});
