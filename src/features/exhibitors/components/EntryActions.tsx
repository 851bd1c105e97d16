/*
 * Offers an edit and a delete button at the end of an entry. It does not know which entry it
 * stands on: the caller binds that into the callbacks, as Deals does with the index.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';

/** Lets the owner of a profile change an entry of it. */
export function EntryActions({onEdit, onDelete}: {onEdit: () => void; onDelete: () => void}) {
  // The buttons show icons alone, so these texts are what a screen reader has to tell them apart.
  const {kEdit, kDeleteText} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexRow, CommonStyles.alignSelfEnd]}>
      <SKButton
        type="text"
        icon={SKIconType.editPencil}
        accessibilityLabel={kEdit}
        onPress={onEdit}
        style={styles.button}
      />
      <SKButton
        type="text"
        icon={SKIconType.trash}
        accessibilityLabel={kDeleteText}
        onPress={onDelete}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({button: {height: 40, paddingHorizontal: SKMargin.m12}});
