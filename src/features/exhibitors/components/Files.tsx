/*
 * Lists a profile's documents as file rows inside one titled card. The screen and associatedid are
 * passed on untouched to each row, which does the rest.
 */
import {StyleSheet} from 'react-native';

import {ImageSize, SKMargin} from '@/core/theme/sizes';
import {SessionFileCell} from '@/ui/files/SessionFileCell';
import {type MediaEntry} from './Gallery';
import {SectionCard} from './SectionCard';

type FilesProps = {
  label?: string;
  value: readonly MediaEntry[];
  /** With both, a download is noted. */
  screen?: string;
  associatedid?: number;
};

/** The documents of a profile. */
export function Files({label, value, screen, associatedid}: FilesProps) {
  // An empty list gives no card, and an entry without a file gives no row, while the others keep
  // their index as key.
  if (!value.length) return null;
  return (
    <SectionCard title={label} style={styles.card}>
      {value.map(({mediafile}, index) =>
        mediafile ? (
          <SessionFileCell
            key={index}
            filename={mediafile}
            screen={screen}
            associatedid={associatedid}
            showdivider={index < value.length - 1}
            style={styles.file}
          />
        ) : null,
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  card: {paddingVertical: SKMargin.m4},
  file: {minHeight: ImageSize(45)},
});
