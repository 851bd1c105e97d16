/*
 * Lays out the settings of a kiosk from a record that a hook holds, together with the way to the
 * offline queue and the device's id. Every control calls the hook's change with just the member it
 * sets, and the header's reset button calls restore. Which controls appear depends on three
 * things: whether the event prints badges, whether the device has a built-in printer, and what the
 * record already says.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {copyWithNotice} from '@/core/ui/copyWithNotice';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {device} from '@/platform/device';
import {selWaitingCheckins} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {BuiltInPrinter} from './components/BuiltInPrinter';
import {FoldChoice} from './components/FoldChoice';
import {PrinterChoice} from './components/PrinterChoice';
import {SwitchRow} from './components/SwitchRow';
import {usePrinterSettings} from './usePrinterSettings';

/** Where the staff sets up the badge printer and the scanner of this kiosk. */
export function PrinterSettings() {
  const {navigate} = useRootNavigation();
  const settings = usePrinterSettings();
  // The screen itself needs these three, while PrinterChoice is given the whole result of the
  // hook, so members added there reach it without a change here.
  const {printer, change, restore} = settings;
  // When this is set, the built-in printer's panel takes the place of the printer choice, and the
  // landscape switch is left out.
  const builtIn = useAppSelector(state => state.appTemp.sunmiPOS);
  // Only the number is used here; the check-ins themselves are listed on the screen that the
  // orange button opens.
  const waiting = useAppSelector(selWaitingCheckins).length;
  // Without kiosk settings this is true, so the printing controls show unless the event explicitly
  // asks for check-in only.
  const printsBadges = useAppSelector(state => !state.appOther.kiosksettings?.checkin_only);
  const texts = LanguageText.dynamic;

  // The action is looked up by the type of the button, so both places must name the same type.
  useHeader({text: texts.kSettings, right: NavButtonType.Reset, actions: {[NavButtonType.Reset]: restore}});

  /** A switch for one member of the record. */
  const toggle = (
    member: 'landscape' | 'autoprint' | 'disableScan' | 'rearcamera' | 'showUserCategory' | 'fanfold' | 'singlepage',
    title: string,
    note?: string,
  ) => (
    <SwitchRow title={title} note={note} value={printer[member]} onPress={() => change({[member]: !printer[member]})} />
  );
  // One look for all panels; the last one adds a row direction to it.
  const panel = [CommonStyles.borderRadiusStandard, styles.panel, BackgroundColor()];
  // Some switches govern others. Landscape is missing for 'zebra' printers, the rear camera
  // appears only while scanning is not disabled, and fold direction, single page and Y offset
  // appear only with fanfold. Hiding a control doesn't reset its member. A switch writes the
  // opposite of what was rendered, so an unset member becomes true on the first press. The offset
  // is passed on as typed text, with a keyboard that offers a minus sign; a missing one reads 0,
  // but an emptied field stays empty. Queue and device id remain for events that only check in.
  return (
    <SKKeyboardAwareScrollView
      style={BackgroundColor(SKColors.grey50)}
      contentContainerStyle={[CommonStyles.narrow, styles.content]}
    >
      {printsBadges && (builtIn ? <BuiltInPrinter {...builtIn} /> : <PrinterChoice {...settings} />)}
      <View style={panel}>
        {printsBadges && printer.type !== 'zebra' && !builtIn && toggle('landscape', texts.kLandscape)}
        {printsBadges && toggle('autoprint', texts.kAutoPrintText)}
        {toggle('disableScan', texts.kDisableScan)}
        {!printer.disableScan && toggle('rearcamera', texts.kRearCamera)}
      </View>
      {printsBadges && (
        <View style={panel}>
          {toggle('showUserCategory', texts.kProfilePreview, texts.kProfilePreviewDesc)}
          {toggle('fanfold', texts.kTwoSidedBadge, texts.kMirrorFlip)}
          {printer.fanfold && (
            <>
              <FoldChoice printer={printer} onChoose={fanfoldreverse => change({fanfoldreverse})} />
              {toggle('singlepage', texts.kSinglePagePrint)}
              <SKTextInput
                title="Y Offset (cm)"
                placeholder="0"
                keyboardType="numbers-and-punctuation"
                value={`${printer.Y ?? 0}`}
                onChangeText={Y => change({Y})}
              />
            </>
          )}
        </View>
      )}
      <CustomButton
        onPress={() => navigate('KioskOfflineQueue')}
        style={[CommonStyles.row, CommonStyles.borderRadiusStandard, styles.queue, BackgroundColor(SKColors.orange100)]}
      >
        <View style={CommonStyles.flexOne}>
          <SKTextLabel text={texts.kViewOfflineQueue} fontType="medium" color={SKColors.blackNoChange} />
          <SKTextLabel
            text={`${waiting} ${texts.kPendingText.toLowerCase()} check-ins`}
            fontSize={SKFontSize.size14}
            color={SKColors.blackNoChange}
          />
        </View>
        <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size12} color={SKColors.blackNoChange} />
      </CustomButton>
      <View style={[panel, CommonStyles.row]}>
        <View style={CommonStyles.flexOne}>
          <SKTextLabel text={texts.kKioskID} fontSize={SKFontSize.size14} color={SKColors.grey400} />
          <SKTextLabel text={device.uniqueId} fontType="bold" selectable />
        </View>
        <SKButton
          type="secondary"
          icon={SKIconType.copy}
          accessibilityLabel={texts.kCopiedToClipboard}
          onPress={() => void copyWithNotice(device.uniqueId)}
        />
      </View>
    </SKKeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m12},
  panel: {padding: SKMargin.m16, gap: SKMargin.m8},
  queue: {padding: SKMargin.m16, gap: SKMargin.m12},
});
