/*
 * Draws a community as a card in the list: icon, name and description above, activity below. The
 * record and the number of entries already seen both come from the store, and their difference
 * becomes the badge. For a private community that the user has not joined, the activity part is
 * left out.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selCommunityWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';
import {activityOf, getReplyText} from '../communityTexts';
import {NewBadge} from './NewBadge';

/**
 * onPress receives the whole record instead of the id, so the parent can decide about entry
 * without looking it up again.
 */
type CommunityRowProps = {id: number; onPress: (community: CommunityRecord) => void};

/** A community in the list of them, with what has happened there. */
export const CommunityRow = memo(function CommunityRow({id, onPress}: CommunityRowProps) {
  const community = useAppSelector(selCommunityWithId(id));
  // A community without an entry counts as unseen from the start, so its badge shows the full
  // count.
  const seen = useAppSelector(state => state.appNetworking.communityReadCounts[id] ?? 0);
  // The id can outlast its record in the store; the row then draws nothing. Both selectors stand
  // above this return to keep the order of hooks.
  if (!community) return null;

  // The flags are turned into booleans with !! where they guard JSX. A bare 0 left over from &&
  // would be rendered as text, which React Native refuses outside a Text component.
  const {categoryname, description, categoryicon, type, updatedon, isprivate, ismember} = community;
  // count serves three purposes below: the number beside the noun, the choice between the latest
  // activity and the text for an empty community, and the badge. With count 12 and seen 9 the
  // badge says 3 and the word for new in capitals. With equal numbers, or a count that has fallen
  // below seen, there is no badge.
  const {count, noun} = activityOf(community);
  const {kEmptyCommunityTitle, kNew} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.narrow, styles.frame]}>
      <CustomButton
        onPress={() => onPress(community)}
        style={[CommonStyles.shadow, CommonStyles.paddingAverage, styles.card, BackgroundColor()]}
      >
        <View style={[CommonStyles.row, styles.line]}>
          <CustomIconImage source={categoryicon} icon={SKIconType.group} size={45} style={styles.icon} />
          <View style={CommonStyles.flexOne}>
            <View style={[CommonStyles.row, styles.name]}>
              {!!isprivate && <SKIcon icon={SKIconType.lockFill} size={SKFontSize.size12} color={SKColors.grey500} />}
              <SKTextLabel text={categoryname} shouldParse fontType="medium" style={styles.title} />
            </View>
            <SKTextLabel text={description} shouldParse fontSize={SKFontSize.size12} color={SKColors.grey500} />
          </View>
          <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size12} color={SKColors.grey300} />
        </View>
        {(!isprivate || !!ismember) && (
          <>
            <View style={[CommonStyles.marginVertical12, styles.divider, BackgroundColor(SKColors.grey100)]} />
            <View style={[CommonStyles.row, styles.line]}>
              <SKTextLabel
                text={`${Common.numberFormatter().format(count)} ${noun}`}
                fontSize={SKFontSize.size12}
                color={SKColors.grey500}
                style={styles.count}
              />
              <SKTextLabel
                text={count > 0 ? getReplyText(type, updatedon) : kEmptyCommunityTitle}
                fontSize={SKFontSize.size12}
                color={SKColors.grey500}
                style={CommonStyles.flexOne}
              />
              {count > seen && <NewBadge text={`${count - seen} ${kNew.toLocaleUpperCase()}`} />}
            </View>
          </>
        )}
      </CustomButton>
    </View>
  );
});

/**
 * title may shrink so that a long name wraps or is cut inside the row instead of running past its
 * edge beside the lock. The minimum width of count lets the activity texts of neighbouring cards
 * begin at the same place as long as the counts are short.
 */
const styles = StyleSheet.create({
  frame: {paddingHorizontal: SKMargin.m12, paddingTop: SKMargin.m12},
  card: {borderRadius: 10},
  line: {gap: SKMargin.m12},
  icon: {borderRadius: 8},
  name: {gap: SKMargin.m4},
  title: {flexShrink: 1},
  divider: {height: 1},
  count: {minWidth: 45},
});
