/*
 * Shows the user's own code, the scanner and the badges as pages of one screen, with at most one
 * of them drawn at a time. Route params and feature flags from the store pick the first page and
 * decide whether the tab strip appears; after that a tab press moves the page state. Each page
 * repeats its own flag check when it is drawn, so the state may name a page whose feature is off,
 * and then the space below the header stays empty.
 */
import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {MyQR} from '@/features/profile/components/MyQR';
import {PromoteAttendee} from '@/features/profile/components/PromoteAttendee';
import {selEventSettings, selHasQRFeature, selHasScanFeature} from '@/state/appEvent/appEventSelectors';
import {selVolunteerInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {HeaderAction} from '@/ui/header/HeaderAction';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useScreenWidth} from '@/ui/navigation/useScreenWidth';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {ScanQR} from './components/ScanQR';

enum Page {
  MyQR,
  Scan,
  Badges,
}

/** The user's own codes, the scanner and the badges. */
export function QRCode() {
  const {openScan, onlyScan = false, type} = useRoute<ScreenRoute<'Scanner'>>().params ?? {};
  const {navigate} = useRootNavigation();
  const hasQR = useAppSelector(selHasQRFeature);
  const canScan = useAppSelector(state => selHasScanFeature(state));
  const isLeadUser = useAppSelector(state => Boolean(selVolunteerInfo(state)));
  const hasBadges = useAppSelector(state => Boolean(selEventSettings(state)?.custom_settings.mybadges_visibility));
  const width = useScreenWidth();
  // The initializer runs once, so later changes of params or flags don't move the page. An
  // explicit openScan wins over onlyScan, even when it is false: openScan false with onlyScan true
  // and hasQR true starts on MyQR. Without hasQR the start is Scan, whatever canScan says.
  const [page, setPage] = useState(() => (((openScan ?? onlyScan) && canScan) || !hasQR ? Page.Scan : Page.MyQR));
  const {kQRCodeText, kScanQRText, KMyLeads, kMyScansText, kMyQR, kMyBadges} = LanguageText.dynamic;

  const title = hasQR ? kQRCodeText : kScanQRText;
  const list = isLeadUser ? 'MyLeads' : 'MyScans';
  const listText = isLeadUser ? KMyLeads : kMyScansText;
  const showList = () => navigate(list);
  useHeader({text: title, right: canScan && !onlyScan && <HeaderAction text={listText} onPress={showList} />});

  // The tab index is stored directly as a Page, so this order must match the enum: 0, 1, 2. Badges
  // come last, so leaving them out shifts no other index.
  const pages = [kMyQR, kScanQRText, ...(hasBadges ? [kMyBadges] : [])];
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {!onlyScan && canScan && hasQR && (
        <ScrollableSegment
          data={pages}
          selectedIndex={page}
          onPress={setPage}
          customWidth={width / pages.length}
          textAligin="center"
        />
      )}
      {page === Page.Badges && hasBadges && <PromoteAttendee type="badge" />}
      {page === Page.MyQR && hasQR && <MyQR type={type ?? 'all'} />}
      {page === Page.Scan && canScan && <ScanQR />}
    </View>
  );
}
