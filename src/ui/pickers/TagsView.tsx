import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type InterestRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {TagItem} from './TagItem';

type TagsViewProps = {
  arrTags: readonly InterestRecord[];
  arrSelected?: readonly {interestid: number}[];
  /** Shows this many and a last one that counts the rest. */
  limit?: number;
  /** Groups the tags under the names of their categories. */
  showCategories?: boolean;
  /** Marks each tag with a plus or, once chosen, with a minus. */
  showIcons?: boolean;
  type?: 'border' | 'fill';
  isCentred?: boolean;
  fontSize?: number;
  /** Of each group. */
  style?: StyleProp<ViewStyle>;
  onSelect?: (tag: InterestRecord) => void;
};

/** A cloud of tags; in a horizontal scroll view it stays on one line. */
export function TagsView({
  arrTags,
  arrSelected,
  limit,
  showCategories = false,
  showIcons = false,
  type = 'border',
  isCentred = false,
  fontSize = SKFontSize.size14,
  style,
  onSelect,
}: TagsViewProps) {
  const chosen = new Set(arrSelected?.map(({interestid}) => interestid));
  return groupTags(arrTags, {limit, showCategories}).map(([name, tags]) => (
    <View key={name} style={style}>
      {name !== APP_CONFIGS.noTrack && (
        <SKTextLabel
          text={name}
          shouldParse
          fontType="bold"
          fontSize={SKFontSize.size14}
          accessibilityRole="header"
          style={CommonStyles.marginTop8}
        />
      )}
      <View style={[CommonStyles.flexRow, isCentred && CommonStyles.justifyCenter, styles.cloud]}>
        {tags.map((tag, place) => {
          const isChosen = chosen.has(tag.interestid);
          return (
            <TagItem
              key={place}
              item={tag}
              selected={arrSelected && isChosen}
              type={type}
              icon={showIcons ? (isChosen ? SKIconType.minusCircle : SKIconType.plusCircle) : undefined}
              fontSize={fontSize}
              onSelect={onSelect}
            />
          );
        })}
      </View>
    </View>
  ));
}

type TagGroup = [name: string, tags: readonly InterestRecord[]];

/** Groups come in the order of their first tags, those named by a whole number first. */
function groupTags(
  tags: readonly InterestRecord[],
  {limit, showCategories}: Pick<TagsViewProps, 'limit' | 'showCategories'>,
): TagGroup[] {
  const {noTrack} = APP_CONFIGS;
  if (limit && tags.length > limit) {
    return [[noTrack, [...tags.slice(0, limit), {interestid: 0, interest: `+${tags.length - limit}`}]]];
  }
  if (!showCategories) return [[noTrack, tags]];
  const groups = Object.create(null) as Record<string, InterestRecord[]>;
  for (const tag of tags) (groups[tag.category_name || noTrack] ??= []).push(tag);
  return Object.entries(groups);
}

const styles = StyleSheet.create({cloud: {flexWrap: 'wrap'}});
