/*
 * Puts an attendee beside up to two icon buttons and reports which of them was touched. The cell
 * holds no state, so after an answer it looks the same until the parent changes its props or
 * removes it. The attendee part is disabled, which leaves the buttons as the only things to touch.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {AttendeeCell} from '@/ui/people/AttendeeCell';

type ManageMemeberCellProps = {
  appuserid: number;
  hideTags?: boolean;
  note?: string;
  /**
   * Both flags are off unless given, which leaves a plain row. Either one also makes the person
   * show despite being invisible.
   */
  showAccept?: boolean;
  showReject?: boolean;
  /**
   * Optional: without it the buttons still appear when asked for, but a touch does nothing.
   */
  onPress?: (answer: 'accept' | 'reject') => void;
  style?: StyleProp<ViewStyle>;
};

/** Somebody who asks for something, with the buttons to answer. The caller sends the answer and updates its list. */
export const ManageMemeberCell = memo(function ManageMemeberCell({
  appuserid,
  hideTags,
  note,
  showAccept = false,
  showReject = false,
  onPress,
  style,
}: ManageMemeberCellProps) {
  // The buttons are icons only, so these texts serve as their labels for screen readers.
  const {kAcceptText, kRejectText} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.row, style]}>
      <AttendeeCell
        appuserid={appuserid}
        disabled
        hideTags={hideTags}
        note={note}
        // Whoever decides about somebody has to know who it is.
        ignoreInvisible={showAccept || showReject}
        style={styles.person}
      />
      {showAccept && (
        <SKButton
          type="text"
          icon={SKIconType.tickCircle}
          iconSize={SKFontSize.size20}
          accessibilityLabel={kAcceptText}
          onPress={() => onPress?.('accept')}
          style={CommonStyles.paddingHorizontal12}
        />
      )}
      {showReject && (
        <SKButton
          type="text"
          icon={SKIconType.crossCircleFill}
          iconSize={SKFontSize.size20}
          iconStyle={TextColor(SKColors.red200)}
          accessibilityLabel={kRejectText}
          onPress={() => onPress?.('reject')}
          style={CommonStyles.paddingHorizontal12}
        />
      )}
    </View>
  );
});

/**
 * Growing pushes the buttons to the far edge, and shrinking makes a long name give way instead of
 * pushing them out of the row.
 */
const styles = StyleSheet.create({
  person: {flexGrow: 1, flexShrink: 1, paddingHorizontal: 0},
});
