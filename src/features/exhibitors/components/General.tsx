/*
 * Draws a label and its text in one untitled card, with links and the like in the text made
 * pressable. DetailEntry falls back to it for kinds it has no component for.
 */
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {type ExhibitorDetailEntryRecord} from '@/core/records/companyRecords';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SectionCard} from './SectionCard';

/** An answer of a profile that is a plain text. */
export function General({data: {label, data}}: {data: Pick<ExhibitorDetailEntryRecord, 'label' | 'data'>}) {
  // The record's data can also be something other than a text, and then nothing is drawn. An empty
  // text still shows its label.
  if (typeof data !== 'string') return null;
  return (
    <SectionCard style={styles.card}>
      <SKTextLabel text={label} shouldParse fontType="medium" fontSize={SKFontSize.size14} />
      {Common.isHavingContent(data) && (
        <SKTextDetector
          text={data}
          shouldParse
          fontSize={SKFontSize.size12}
          color={SKColors.grey400}
          dataDetectorType="all"
        />
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({card: {marginTop: SKMargin.m8, padding: SKMargin.m12, gap: SKMargin.m4}});
