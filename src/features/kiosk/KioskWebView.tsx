/*
 * Shows a registration page inside the app and waits for it to report a registered attendee. Each
 * change of location is noted for the header's history and kept as the current address; when the
 * first load ends, that address joins the hosts against which messages are checked. If the event
 * prints after registration, an accepted message gives an attendee id, and the screen moves on to
 * the matching badge desk with it.
 */
import {useRoute} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {usePageHeader} from '@/features/content/usePageHeader';
import {useAwake} from '@/platform/useAwake';
import {WebPage} from '@/platform/WebPage';
import {
  type WebPageHandle,
  type WebPageLocation,
  type WebPageMessage,
  type WebPageProps,
} from '@/platform/WebPage.types';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PageLoading} from '@/ui/web/PageLoading';
import {registeredAttendee, registrationAddress} from './registrationPage';

/**
 * True lets the page follow the link, false keeps it where it is. Mail and phone links go to
 * openURL instead, whatever the case of their scheme, so 'TEL:' is caught as well.
 */
const leaveMailAndPhone: WebPageProps['onNavigate'] = ({address}) => {
  if (!/^(mailto|tel):/i.test(address)) return true;
  void NavigationUtil.openURL(address);
  return false;
};

/** The event's registration, for those who come without a ticket. Their badge can follow at once. */
export function KioskWebView() {
  const {link, title} = useRoute<ScreenRoute<'KioskWebView'>>().params;
  const {navigate} = useRootNavigation();
  const printsAfter = useAppSelector(state => Boolean(state.appOther.kiosksettings?.print_after_registration));
  const makesPdf = useAppSelector(state =>
    Boolean(state.appEvent.eventInfo?.settings?.custom_settings.enable_kiosk_jspdf),
  );
  const page = useRef<WebPageHandle>(null);
  // The initializer runs on the first render only, so later renders hand the page the same source.
  const [address] = useState(() => registrationAddress(link));
  const [isLoading, setLoading] = useState(true);
  /** The link can lead on to another host, which then is the one of the registration. */
  const hosts = useRef([link]);
  // A ref, because noting the address has to be readable at once in finishLoading and needs no
  // render.
  const shown = useRef(link);
  const noteHistory = usePageHeader({
    title: title || LanguageText.dynamic.kExternalLink,
    isTab: false,
    hideActions: false,
    address: undefined,
    page,
  });
  useAwake(true);

  const noteLocation = (location: WebPageLocation) => {
    shown.current = location.address;
    noteHistory(location);
  };
  const finishLoading = () => {
    // Only the end of the first load adds a host. Pages that the visitor opens later don't
    // lengthen the list.
    if (isLoading) hosts.current.push(shown.current);
    setLoading(false);
  };
  const receive = (message: WebPageMessage) => {
    // With printing after registration switched off, no message is examined and the visitor simply
    // stays on the page.
    const userid = printsAfter ? registeredAttendee(message, hosts.current) : undefined;
    if (!userid) return;
    page.current?.goBack();
    // The page steps back before the desk opens. With pop, a desk that is already in the stack is
    // returned to with the new userid, rather than a second one being put on top.
    navigate(makesPdf ? 'KioskScanJSPdf' : 'KioskScan', {userid}, {pop: true});
  };

  return (
    <SKKeyboardAvoidingView shiftKB style={[CommonStyles.flexOne, BackgroundColor()]}>
      <View style={CommonStyles.flexOne}>
        <WebPage
          ref={page}
          source={{uri: address}}
          usesCache={false}
          isPrivate
          playsVideo
          accessibilityLabel={title}
          onMessage={receive}
          onNavigate={leaveMailAndPhone}
          onPull={() => page.current?.reload()}
          onLocation={noteLocation}
          onLoadEnd={finishLoading}
          style={CommonStyles.flexOne}
        />
        {isLoading && <PageLoading />}
      </View>
    </SKKeyboardAvoidingView>
  );
}
