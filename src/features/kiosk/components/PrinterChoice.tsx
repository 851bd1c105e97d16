/*
 * The form for a printer's type, its connection, and then either resolution and rotation for a
 * Zebra or model and roll for the other types. It keeps no state of its own: the fields show the
 * printer record from the settings and hand each edit back to the functions that come with it.
 * Over USB, the search button and the address are left out, as there is nothing to look up. Any
 * advice on the present settings stands at the bottom.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {PickerField} from '@/ui/pickers/PickerField';
import {PrinterConstants} from '../PrinterConstants';
import {type usePrinterSettings} from '../usePrinterSettings';
import {PrinterAdvice} from './PrinterAdvice';
import {SwitchRow} from './SwitchRow';

/** These names stand for a second variant as well, which has a "c" in the end. */
const WITH_VARIANT = ['QL-810W', 'QL-820NWB', 'QL-1110NWB'];
/**
 * "QL-810W" is shown as "QL-810W/810Wc", and a model outside the list keeps its name. This is a
 * label only: what gets chosen is the plain name.
 */
const titleOf = (model: string) => (WITH_VARIANT.includes(model) ? `${model}/${model.split('-')[1]}c` : model);

/** Which printer it is, and how it is reached. */
export function PrinterChoice(settings: ReturnType<typeof usePrinterSettings>) {
  // The props are the whole result of usePrinterSettings, which the parent has to call; a second
  // call in here could hold a state of its own.
  const {printer, change, chooseModel, chooseRoll, search, isSearching, foundName, toggleUsb} = settings;
  // A port of 0 means none: an emptied field parses to NaN, is stored as 0 and is drawn empty
  // again.
  const {type, ip, port, dpi, rotation, connectViaUSB, printerModelName, brothermodel, brotherroll} = printer;
  const {brothermodelprefix, customroll} = printer;
  // Without a prefix, or with QL or PT, the roll field shows brotherroll; with any other prefix it
  // shows the type of the custom roll.
  const takesNamedRoll = !brothermodelprefix || brothermodelprefix === 'QL' || brothermodelprefix === 'PT';
  // The pickers work with places in these lists. indexOf finds the place of the stored value, or
  // -1 if it isn't listed, and onChoose looks the new value up by place, so mapped labels must
  // keep the order. The printer type is kept in lower case, hence the conversions when it is
  // compared and stored.
  const {printerTypes, printerDPIs, badgeRotations, brotherModels} = PrinterConstants;
  const texts = LanguageText.dynamic;
  const isZebra = type === 'zebra';
  // One field takes either an IP address or a serial number. Empty counts as an IP address, so the
  // field starts with that label; text that isn't valid IPv4 changes the label to the serial
  // number. A Zebra's port appears only beside a complete IP address, so it goes away while the
  // address is half typed.
  const isIP = !ip || Common.isValidIPv4(ip);
  const address = isIP ? texts.kSetIPAddressText : texts.kSetSerialNoText;
  return (
    <View style={[CommonStyles.borderRadiusStandard, styles.panel, BackgroundColor()]}>
      <View style={styles.line}>
        <PickerField
          title={texts.kSelectPrinter}
          placeholder={texts.kSelectPrinter}
          value={type.toUpperCase()}
          listTitle={texts.kPrinterTypeText}
          entries={printerTypes}
          selected={printerTypes.findIndex(name => name.toLowerCase() === type)}
          onChoose={place => change({type: printerTypes[place].toLowerCase() as typeof type})}
          style={CommonStyles.flexOne}
        />
        {!connectViaUSB && (
          <SKButton
            type="secondary"
            icon={SKIconType.search}
            accessibilityLabel={texts.kSearchText}
            showLoader={isSearching}
            disabled={!type}
            onPress={() => void search()}
          />
        )}
      </View>
      <SwitchRow
        title={texts.kConnectViaUSB}
        note={connectViaUSB ? printerModelName : ''}
        value={connectViaUSB}
        onPress={toggleUsb}
      />
      {!connectViaUSB && (
        <View style={styles.line}>
          <SKTextInput
            title={foundName ? `${address} ( ${foundName} )` : address}
            placeholder="192.168.0.1"
            value={ip}
            autoCorrect={false}
            onChangeText={text => change({ip: text.trim()})}
            style={CommonStyles.flexOne}
          />
          {isZebra && ip && isIP ? (
            <SKTextInput
              title={texts.kPortText}
              placeholder={texts.kPortText}
              keyboardType="number-pad"
              value={port ? `${port}` : ''}
              onChangeText={text => change({port: parseInt(text, 10) || 0})}
              style={styles.port}
            />
          ) : null}
        </View>
      )}
      <View style={styles.line}>
        {isZebra ? (
          <>
            <PickerField
              title={texts.kResolutionText}
              listTitle={texts.kSelectResolutionText}
              entries={printerDPIs.map(String)}
              selected={printerDPIs.indexOf(dpi)}
              onChoose={place => change({dpi: printerDPIs[place]})}
              style={CommonStyles.flexOne}
            />
            <PickerField
              title={texts.kRotation}
              listTitle={texts.kRotationText}
              entries={badgeRotations.map(degrees => `${degrees}°`)}
              selected={badgeRotations.indexOf(rotation)}
              onChoose={place => change({rotation: badgeRotations[place]})}
              style={CommonStyles.flexOne}
            />
          </>
        ) : (
          <>
            <PickerField
              title={texts.kSelectAModelText}
              placeholder={texts.kSelectAModelText}
              value={brothermodel ?? ''}
              entries={brotherModels.map(titleOf)}
              selected={brotherModels.indexOf(brothermodel ?? '')}
              onChoose={place => chooseModel(brotherModels[place])}
              style={CommonStyles.flexOne}
            />
            <SKTextInput
              type="dropdown"
              title={texts.kSelectRollText}
              placeholder={texts.kSelectRollText}
              value={takesNamedRoll ? (brotherroll ?? '') : customroll.rolltype}
              onFocus={chooseRoll}
              style={CommonStyles.flexOne}
            />
          </>
        )}
      </View>
      <PrinterAdvice printer={printer} />
    </View>
  );
}

/**
 * Items in a line are aligned at the bottom, so that the search button stands level with the lower
 * edge of the taller field beside it.
 */
const styles = StyleSheet.create({
  panel: {padding: SKMargin.m16, gap: SKMargin.m12},
  line: {flexDirection: 'row', alignItems: 'flex-end', gap: SKMargin.m12},
  port: {width: 120},
});
