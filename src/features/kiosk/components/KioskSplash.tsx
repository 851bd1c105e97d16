/*
 * Either loads the kiosk's data straight away or first asks whether to update it. A full sync, or
 * a device without attendees, starts the load on mounting; otherwise the update button starts it
 * and the skip button leaves through onClose. While loading, useKiosk supplies the text and
 * percentage on screen, and the result ends the screen whether it is good or bad. Printer and PDF
 * preparations run beside this and hold nothing up.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {findRows} from '@/core/storage/liveRows';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {Spinner} from '@/core/ui/Spinner';
import {ZebraCustomModule} from '@/platform/printer';
import {useAppSelector} from '@/state/hooks';
import {findBuiltInPrinter} from '../findBuiltInPrinter';
import {PdfService} from '../PdfService';
import {useKiosk} from '../useKiosk';

/**
 * onClose is called after a load, failed or not, and also when the staff skips the update.
 */
type KioskSplashProps = {
  /** Loads everything also when there are attendees on the device. */
  isFullSync?: boolean;
  onClose: () => void;
};

/**
 * One row is enough for a yes or no, so the query stops at the first and leaves the metadata out.
 */
const hasAttendees = () => findRows(KioskUserModel, {limit: 1, without: ['metadata']}).length > 0;

/** Brings the kiosk's data onto the device before the first person comes. */
export function KioskSplash({isFullSync = false, onClose}: KioskSplashProps) {
  // On a window 600 high the picture starts 75 down and gets at most 270 of the 350 in its style,
  // which leaves room for the foot.
  const {height} = useWindowDimensions();
  const {loadKioskData, loadingtext, percentage} = useKiosk();
  // The function form queries the storage on the first render only. With isFullSync set, the query
  // is not made at all.
  const [isLoading, setLoading] = useState(() => isFullSync || !hasAttendees());

  // Runs once. A failed permission request is swallowed so that it does not end as an unhandled
  // rejection, and the search for a printer does not wait for the answer.
  useEffect(() => {
    ZebraCustomModule.requestBluetoothPermissionsIfNeeded().catch(() => undefined);
    void findBuiltInPrinter();
  }, []);

  const makesPdf = useAppSelector(state => state.appEvent.eventInfo?.settings?.custom_settings.enable_kiosk_jspdf);
  // The event's settings may come after mounting: undefined loads nothing, and the effect runs
  // again once the value changes.
  useEffect(() => {
    if (makesPdf) void PdfService.loadPdfScripts();
  }, [makesPdf]);

  // An effect event sees the latest props, so a long load ends with the current onClose. It also
  // keeps onClose out of the dependencies below, where a new function on a redraw would start a
  // second load.
  const finish = useEffectEvent((ok: boolean) => {
    if (!ok) SKToastMsg.showToast({title: LanguageText.dynamic.kKioskInternetIssue, type: 'error'});
    onClose();
  });
  // loadKioskData has to keep its identity between renders, as a new one during a load would start
  // the load again.
  useEffect(() => {
    if (isLoading) void loadKioskData(ok => finish(ok));
  }, [isLoading, loadKioskData]);

  const {kUpdateKioskDB, kUpdate, kSkip} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.alignCenter, styles.screen, BackgroundColor(SKColors.grey50)]}>
      <AppImage
        source={images.kiosk.icon}
        isAsset
        style={[styles.picture, {marginTop: height / 8, maxHeight: height * 0.45}]}
      />
      <View style={[CommonStyles.narrow, CommonStyles.alignCenter, styles.foot]}>
        {isLoading ? (
          <>
            <Spinner size={50} />
            <SKTextLabel text={loadingtext} textAlign="center" />
            <SKTextLabel text={`${Math.round(percentage)}%`} fontType="bold" fontSize={SKFontSize.size24} />
          </>
        ) : (
          <>
            <SKTextLabel text={kUpdateKioskDB} fontType="medium" fontSize={SKFontSize.size18} textAlign="center" />
            <SKButton text={kUpdate} onPress={() => setLoading(true)} style={CommonStyles.alignSelfStretch} />
            <SKButton text={kSkip} type="text" onPress={onClose} />
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {padding: SKMargin.m24, justifyContent: 'space-between'},
  picture: {height: 350, width: '100%'},
  foot: {gap: SKMargin.m12, minHeight: 160, justifyContent: 'flex-end'},
});
