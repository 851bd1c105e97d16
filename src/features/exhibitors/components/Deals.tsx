/*
 * Draws deals or coupons as one card with a block for each titled entry. The type chooses which
 * fields are read and whether a button to copy the code appears. Entries carry no id here: the
 * position in data is the key, and it is also what the edit screen and onDelete receive, so data
 * must be the very list those positions refer to. The edit buttons need both actionsAllow and
 * item; DetailEntry passes neither, so its cards are read-only.
 */
import {Fragment} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type DealRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {copyWithNotice} from '@/core/ui/copyWithNotice';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {logGamification} from '@/state/gamification/logGamification';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {EntryActions} from './EntryActions';
import {type EntryEditing} from './Products';
import {SectionCard} from './SectionCard';

type DealsProps = EntryEditing & {label?: string; data: readonly DealRecord[]; type: 'deals' | 'coupon'};

/** A day without a time is the same day everywhere. */
const validityText = (validTill: string) => Common.toLocalDateTime(validTill, 'll', 0, null, validTill.length === 10);

/** What a company offers to the event's guests; coupons come with a code. */
export function Deals({label, data, type, actionsAllow = false, item, profile = '', onDelete}: DealsProps) {
  // Without entries there is no card at all, which spares the page a title with nothing below it.
  if (!data.length) return null;
  const isCoupon = type === 'coupon';
  const {kValidUntil, kCopyCode} = LanguageText.dynamic;

  // The press is noted before the copy starts, and nothing waits for the copy to end. A code that
  // is undefined becomes an empty text through the default.
  const copyCode = (code = '') => {
    logGamification('exhibitorsdeal');
    void copyWithNotice(code);
  };
  return (
    <SectionCard title={label}>
      {data.map((deal, index) => {
        const title = isCoupon ? deal.coupontitle : deal.dealtitle;
        const about = isCoupon ? deal.couponabout : deal.dealabout;
        // The shared field wins, and || passes over an empty text as well as a missing one. A deal
        // with validtill '' and a dealvalidtill of the form YYYY-MM-DD takes the latter; being 10
        // characters long, it is then treated by validityText as a day without a time.
        const validTill = deal.validtill || (isCoupon ? deal.couponvalidtill : deal.dealvalidtill);
        // Untitled entries are skipped here and not filtered out beforehand, because that would
        // shift the positions. With the first of three untitled, the others still report 1 and 2,
        // their places in data.
        if (!Common.isHavingContent(title)) return null;
        return (
          <Fragment key={index}>
            <View style={styles.deal}>
              <SKTextLabel text={title} shouldParse fontType="medium" fontSize={SKFontSize.size14} />
              <SKTextViewMore
                text={Common.parseCurrentLanguageContent(about ?? '').trim()}
                fontSize={SKFontSize.size12}
                color={SKColors.grey400}
                numberOfLines={3}
                allowToggle
                dataDetectorType="all"
              />
              <View style={[CommonStyles.row, styles.foot]}>
                {validTill ? (
                  <SKIcon icon={SKIconType.clock15} size={SKFontSize.size12} color={SKColors.grey400} />
                ) : null}
                <SKTextLabel
                  text={validTill ? `${kValidUntil} ${validityText(validTill)}` : ''}
                  fontSize={SKFontSize.size12}
                  color={SKColors.grey400}
                  style={CommonStyles.flexOne}
                />
                {isCoupon && (
                  <SKButton
                    type="secondary"
                    text={kCopyCode}
                    fontSize={SKFontSize.size12}
                    hitSlop={SKMargin.m8}
                    onPress={() => copyCode(deal.couponecode)}
                    style={styles.copy}
                  />
                )}
              </View>
              {actionsAllow && item && (
                <EntryActions
                  onEdit={() =>
                    NavigationUtil.navigate('AddCoupons', {item, profileType: profile, updateId: index, type})
                  }
                  onDelete={() => onDelete?.(index)}
                />
              )}
            </View>
            <View style={[styles.divider, BackgroundColor(SKColors.grey100)]} />
          </Fragment>
        );
      })}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  deal: {gap: SKMargin.m4, paddingVertical: SKMargin.m12},
  foot: {gap: SKMargin.m8},
  copy: {height: 32, paddingHorizontal: SKMargin.m12},
  divider: {height: 1},
});
