/*
 * Draws a button for a user's attendance at a session, or nothing where there is nothing to offer.
 * A helper turns the status and the check-in type into button props, and the component spreads
 * those and adds colour, size and press handling. What a press does is left to the caller's
 * onPress.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type SessionCheckinStatus} from '@/core/records/checkinRecords';
import {type SessionCheckinType} from '@/core/records/contentRecords';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton, type SKButtonProps} from '@/core/ui/SKButton';

type SessionCheckinProps = {
  checkinstatus: SessionCheckinStatus;
  checkintype?: SessionCheckinType;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * The status goes before the type: once the user is checked in or out, checkintype no longer
 * matters. For example, 'checkedin' with 'scanqr' gives the green tick with the question about
 * checking out, not the QR button.
 */
function lookOf({checkinstatus, checkintype}: SessionCheckinProps): SKButtonProps | undefined {
  const {kCheckIn, kScanQRText, kViewQRText, kCheckedIn, kWouldYouLikeToCheckout, kCheckedOut} = LanguageText.dynamic;
  const {tick, qr} = SKIconType;
  if (checkinstatus === 'checkedin') {
    const text = `${kCheckedIn}. ${kWouldYouLikeToCheckout}`;
    return {text, icon: tick, style: BackgroundColor(SKColors.green200)};
  }
  if (checkinstatus === 'checkedout') return {text: kCheckedOut, icon: tick, style: BackgroundColor(SKColors.red100)};
  switch (checkintype) {
    case 'selfcheckin':
    case 'bothside':
      return {type: 'secondary', text: kCheckIn, icon: tick};
    case 'scanqr':
      return {type: 'secondary', text: kScanQRText, icon: qr};
    case 'showqr':
      return {type: 'secondary', text: kViewQRText, icon: qr};
    // Other types, and an absent one, give no look, so the component renders null.
    default:
      return undefined;
  }
}

/** Whether the user is in the session, and the way in and out. */
export function SessionCheckin(props: SessionCheckinProps) {
  const look = lookOf(props);
  if (!look) return null;
  const {checkinstatus, onPress, style} = props;
  // The two status looks set no type and have a coloured background, so their text and icon turn
  // white. For a secondary look this is false, which leaves the button's own colours. A
  // checked-out button also gets no onPress, since that status offers no further step.
  const white = look.type !== 'secondary' && TextColor(SKColors.whiteNoChange);
  return (
    <SKButton
      {...look}
      fontSize={14}
      txtStyle={white}
      iconStyle={white}
      onPress={checkinstatus === 'checkedout' ? undefined : onPress}
      style={[look.style, style]}
    />
  );
}
