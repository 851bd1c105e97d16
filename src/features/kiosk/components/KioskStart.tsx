import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type KioskSettingsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKButton} from '@/core/ui/SKButton';
import {device} from '@/platform/device';
import {useAppSelector} from '@/state/hooks';

type KioskStartProps = {onRegister: () => void; onScan: () => void};

const WIDTH = device.isTablet ? 220 : 150;
const HEIGHT = 60;

type Place = {top: number; left: number};

/** Two numbers joined by a comma: how far down and how far in, in percent of the screen. */
function placeOf(position: string | undefined): Place | undefined {
  const [top, left] = (position ?? '').split(',').map(parseFloat);
  return Number.isFinite(top) && Number.isFinite(left) ? {top, left} : undefined;
}

/** Places made for a tablet can lie on each other on a smaller screen. */
function isApart(one: Place, other: Place, {width, height}: {width: number; height: number}): boolean {
  const isBeside = (Math.abs(one.left - other.left) / 100) * width > WIDTH;
  return isBeside || (Math.abs(one.top - other.top) / 100) * height > HEIGHT;
}

const at = ({top, left}: Place) => ({position: 'absolute', top: `${top}%`, left: `${left}%`}) as const;
const paint = (backgroundColor: string | undefined) => (backgroundColor ? {backgroundColor} : undefined);
const write = (color: string | undefined) => (color ? {color} : undefined);

/** The first choice of a visitor: to register, or to fetch a badge. */
export function KioskStart({onRegister, onScan}: KioskStartProps) {
  const settings: KioskSettingsRecord = useAppSelector(state => state.appOther.kiosksettings) ?? {};
  const registration = placeOf(settings.registration_position);
  const scan = placeOf(settings.scan_position);
  const room = useWindowDimensions();
  const isPlaced = registration && scan && isApart(registration, scan, room);
  return (
    <View
      style={[
        CommonStyles.flexOne,
        isPlaced ? styles.placed : [CommonStyles.flexRow, CommonStyles.flexCenter, styles.beside],
      ]}
    >
      <SKButton
        text={LanguageText.dynamic.KRegisterNow}
        fontSize={SKFontSize.size18}
        onPress={onRegister}
        txtStyle={write(settings.registration_text_color)}
        style={[styles.button, isPlaced && at(registration), paint(settings.registration_button_color)]}
      />
      <SKButton
        text={LanguageText.dynamic.kScanAQR}
        fontSize={SKFontSize.size18}
        onPress={onScan}
        txtStyle={write(settings.scan_text_color)}
        style={[styles.button, isPlaced && at(scan), paint(settings.scan_button_color)]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // They stand where the organisers' picture has room for them, in every language.
  placed: {direction: 'ltr'},
  beside: {gap: SKMargin.m48, flexWrap: 'wrap', alignContent: 'center'},
  button: {width: WIDTH, height: HEIGHT, paddingHorizontal: SKMargin.m12},
});
