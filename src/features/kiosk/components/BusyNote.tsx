/*
 * Lays a spinner and a text over the whole parent, in one of two ways picked by `hasVeil`. With
 * the veil the card is centred on a half-dark layer; without it the card sits near the bottom and
 * leaves the rest in view.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';

/** Says what is being done; over a veil while nothing else can be done meanwhile. */
export function BusyNote({text, hasVeil = false}: {text: string; hasVeil?: boolean}) {
  // The view fills its parent either way, so without a veil it has to let touches through, or an
  // unseen layer would swallow them.
  return (
    <View
      pointerEvents={hasVeil ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, CommonStyles.alignCenter, hasVeil ? styles.veil : styles.low]}
    >
      <View style={[CommonStyles.row, CommonStyles.shadow, styles.card, BackgroundColor()]}>
        <Spinner size={28} />
        <SKTextLabel text={text} fontType="medium" style={styles.text} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)'},
  low: {justifyContent: 'flex-end', paddingBottom: SKMargin.m48 * 2},
  card: {gap: SKMargin.m12, minWidth: 200, maxWidth: '90%', padding: SKMargin.m16, borderRadius: 16},
  text: {flexShrink: 1},
});
