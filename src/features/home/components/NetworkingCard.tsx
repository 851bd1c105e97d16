/*
 * Draws a card with a picture of some faces, the number of further attendees and a button to start
 * networking. The count comes from the store and is shown only if the event wants it and somebody
 * is left beyond the faces in the picture. What the button does depends on whether the user is
 * signed in.
 */
import {StyleSheet, View} from 'react-native';

import {showNetworkingPopup} from '@/app/consent/showNetworkingPopup';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {device} from '@/platform/device';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {Panel} from './Panel';

/** So many faces are on the picture. */
const SHOWN = 5;

/** Invites the user to meet the others. */
export function NetworkingCard() {
  // Read by selector, so that the button changes its action as soon as the user signs in or out.
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  // The faces in the picture are taken off: 12 users give "+ 7". With 5 users or fewer the result
  // is 0 or negative, and the label is left out just as when the event does not want the count.
  const others = useAppSelector(({appEvent, appNetworking}) =>
    appEvent.eventInfo?.shownetworkingusercount ? appNetworking.usersCount - SHOWN : 0,
  );
  const {kAttendeesText, kConnectAndStartNetworking, kStartNetworking} = LanguageText.dynamic;
  // A signed-out user is sent to the sign-in by an event and does not get the popup from this
  // press.
  const start = () => (isLoggedIn ? void showNetworkingPopup() : Events.trigger(EventNames.OpenSignIn));
  return (
    <Panel style={[CommonStyles.marginTopStandard, CommonStyles.paddingStandard, styles.card]}>
      <View style={[CommonStyles.row, styles.people]}>
        <AppImage source={images.overview.networkUsers} isAsset style={styles.picture} />
        {others > 0 && (
          <SKTextLabel
            text={`+ ${others} ${kAttendeesText}`}
            fontType="medium"
            fontSize={SKFontSize.size14}
            color={SKColors.theme}
            style={styles.count}
          />
        )}
      </View>
      <View style={[device.isTablet && CommonStyles.row, styles.card]}>
        <SKTextLabel text={kConnectAndStartNetworking} style={device.isTablet && CommonStyles.flexOne} />
        <SKButton
          text={kStartNetworking}
          fontSize={SKFontSize.size14}
          onPress={start}
          style={[CommonStyles.alignSelfEnd, styles.button]}
        />
      </View>
    </Panel>
  );
}

/**
 * The sheet's card style carries only a gap and so serves both the panel and the inner view. Since
 * count may shrink, a long label wraps beside the picture of fixed width and does not run out of
 * the row.
 */
const styles = StyleSheet.create({
  card: {gap: SKMargin.m12},
  people: {gap: SKMargin.m8},
  picture: {width: 128, height: 32},
  count: {flexShrink: 1},
  button: {height: 44, paddingHorizontal: SKMargin.m16},
});
