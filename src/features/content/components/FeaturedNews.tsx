/*
 * Shows the given news as cards of a fixed width in a strip that works with ids alone.
 */
import {StyleSheet, View} from 'react-native';

import {type NewsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {FeaturedStrip} from '@/features/common/components/FeaturedStrip';
import {device} from '@/platform/device';
import {NewsItem} from './NewsItem';

type FeaturedNewsProps = {news: NewsRecord[]; title: string};

/** What the host puts forward, above the other news. */
export function FeaturedNews({news, title}: FeaturedNewsProps) {
  // Keeps the order of `news`. If an id came twice, there would be one card, in the first place
  // but with the last record.
  const byId = new Map(news.map(item => [item.newsid, item]));
  return (
    <FeaturedStrip
      ids={[...byId.keys()]}
      title={title}
      isfeatured
      renderCard={id => {
        // An id without a record gives an empty view instead of an error.
        const item = byId.get(id);
        return (
          <View key={id}>
            {item && (
              <NewsItem
                item={item}
                numberOfLines={2}
                style={[CommonStyles.noMargin, CommonStyles.shadow, styles.card]}
              />
            )}
          </View>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({card: {width: device.isTablet ? 400 : 300, marginBottom: 2}});
