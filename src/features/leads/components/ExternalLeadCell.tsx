/*
 * Shows an external lead as a LeadRow, with a disc of initials in place of a photo. The record is
 * first turned into lead info, from which both the name and the designation are taken. The stored
 * answers decide on the tick.
 */
import {StyleSheet, View} from 'react-native';

import {type ExternalLeadRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {readAnswers} from '../leadAnswers';
import {designationOf, displayName} from '../leadInfo';
import {leadInfoOf} from '../leadInfo';
import {LeadRow} from './LeadRow';

/**
 * The handler gets the leadid and not the record, so whoever handles the press looks the lead up
 * by its id.
 */
type ExternalLeadCellProps = {item: ExternalLeadRecord; onPress: (leadid: number) => void};

/** A lead from a card or typed in. */
export const ExternalLeadCell = memo(function ExternalLeadCell({item, onPress}: ExternalLeadCellProps) {
  const info = leadInfoOf(item);
  // A record that yields no info at all takes no row, instead of leaving a blank one that could be
  // pressed.
  if (!Object.keys(info).length) return null;
  const name = displayName(info);
  // The disc shows the first two characters of the name, not the initials of its words: "Anna Lee"
  // gives "AN.", and a name of one letter, "A", gives "A.".
  return (
    <LeadRow
      picture={
        <View style={[CommonStyles.flexCenter, styles.disc, BackgroundColor(SKColors.blackNoChange)]}>
          <SKTextLabel
            text={`${name.slice(0, 2).toUpperCase()}.`}
            fontType="medium"
            fontSize={SKFontSize.size14}
            color={SKColors.whiteNoChange}
          />
        </View>
      }
      isAnswered={Boolean(readAnswers(item.response_lead))}
      onPress={() => onPress(item.leadid)}
    >
      <SKTextLabel text={name} fontType="medium" fontSize={SKFontSize.size14} numberOfLines={1} />
      <SKTextLabel
        text={designationOf(info)}
        shouldParse
        fontSize={SKFontSize.size12}
        color={SKColors.grey400}
        numberOfLines={1}
      />
    </LeadRow>
  );
});

/**
 * The radius is half of the side, which makes the square a circle.
 */
const styles = StyleSheet.create({disc: {width: 48, height: 48, borderRadius: 24}});
