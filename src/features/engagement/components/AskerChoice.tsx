/*
 * Offers two radio buttons for writing anonymously or under the user's own name. It holds no
 * choice of its own: the parent passes the current value and gets the new one through onChange.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {useAppSelector} from '@/state/hooks';
import {AppCheckbox} from '@/ui/text/AppCheckbox';

/**
 * The parent must feed the value from onChange back into asAnonymous, or the selection stays where
 * it was.
 */
type AskerChoiceProps = {asAnonymous: boolean; onChange: (asAnonymous: boolean) => void};

/** Under which name the user writes: none, or the own one. */
export function AskerChoice({asAnonymous, onChange}: AskerChoiceProps) {
  // Falls back to an empty text while no user info is loaded, so the label never reads
  // "undefined".
  const username = useAppSelector(state => state.appUser.userInfo?.username ?? '');
  const {kAsAnonymous, kAsText} = LanguageText.dynamic;
  // One flag drives both buttons in opposite ways, so exactly one is selected.
  return (
    <View accessibilityRole="radiogroup" style={[CommonStyles.flexRow, styles.row]}>
      <AppCheckbox
        isRadioButton
        text={kAsAnonymous}
        selected={asAnonymous}
        onPress={() => onChange(true)}
        style={styles.choice}
      />
      <AppCheckbox
        isRadioButton
        text={`${kAsText} ${username}`}
        numberOfLines={2}
        selected={!asAnonymous}
        onPress={() => onChange(false)}
        style={styles.choice}
      />
    </View>
  );
}

const styles = StyleSheet.create({row: {gap: SKMargin.m8}, choice: {flex: 1, alignItems: 'center'}});
