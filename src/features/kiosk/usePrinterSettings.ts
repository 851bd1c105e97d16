import {useCallback, useEffect, useRef, useState} from 'react';

import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type PrinterSettingsRecord} from '@/core/records/deviceRecords';
import {askFirst} from '@/core/ui/askFirst';
import {setPrinterSettings} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {showPicker} from '@/ui/pickers/showPicker';
import {findPrinters, findUsbPrinter} from './findPrinters';
import {fetchKioskSettings} from './kioskData';
import {PrinterConstants} from './PrinterConstants';

type Series = PrinterSettingsRecord['brothermodelprefix'];

const seriesOf = (name: string) => name.split('-')[0] as Series;

/** The device's printer with everything that can be set about it. Each change holds at once. */
export function usePrinterSettings() {
  const dispatch = useAppDispatch();
  const {navigate} = useRootNavigation();
  const printer = useAppSelector(state => state.appSettings.printerSettings);
  const [isSearching, setSearching] = useState(false);
  const [foundName, setFoundName] = useState('');
  const {brothermodelprefix, connectViaUSB, type} = printer;
  const hasFocus = useScreenFocus();
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = hasFocus;
    return () => void (isShown.current = false);
  }, [hasFocus]);

  const change = useCallback(
    (changes: Partial<PrinterSettingsRecord>) => void dispatch(setPrinterSettings(changes)),
    [dispatch],
  );

  /** Opens a list of the catalogue and hands over the row that was chosen. */
  const choose = <Row extends {id: number; title: string}>(
    title: TextKey,
    data: readonly Row[],
    isChosen: (row: Row) => boolean,
    onChoose: (row: Row) => void,
  ) =>
    showPicker({
      title: LanguageText.dynamic[title],
      data,
      selected: data.find(isChosen)?.id,
      onSelect: id => {
        const row = data.find(entry => entry.id === id);
        if (row) onChoose(row);
      },
    });

  const chooseRoll = () => {
    if (brothermodelprefix !== 'QL' && brothermodelprefix !== 'PT') {
      if (brothermodelprefix) navigate('CustomRoll');
      return;
    }
    const rolls = PrinterConstants[`${brothermodelprefix}Rolls`];
    const {brotherroll} = printer;
    choose(
      'kSelectRollText',
      rolls,
      ({title}) => title === brotherroll,
      ({title}) => change({brotherroll: title}),
    );
  };

  const search = async () => {
    if (!type) return;
    setSearching(true);
    const found = await findPrinters(printer);
    setSearching(false);
    const rows = found.map((entry, id) => ({...entry, id, title: `${entry.name} (${entry.ip})`}));
    // It takes half a minute, and visitors must not get to choose a printer.
    if (!rows.length || !isShown.current) return;
    choose(
      'kSelectPrinter',
      rows,
      ({ip}) => ip === printer.ip,
      ({name, ip}) => {
        setFoundName(name);
        change(type === 'zebra' ? {ip} : {ip, brothermodel: name, brothermodelprefix: seriesOf(name)});
      },
    );
  };

  const toggleUsb = () => {
    change(connectViaUSB ? {connectViaUSB: false, printerModelName: ''} : {connectViaUSB: true});
    if (connectViaUSB) return;
    void findUsbPrinter(type).then(printerModelName => printerModelName && change({printerModelName}));
  };

  /** Takes over what the organisers have set for all kiosks of the event. The printer itself stays. */
  const restore = useCallback(() => {
    const {kRestoreKioskSettings, kYesText, kNoText} = LanguageText.dynamic;
    const apply = () => {
      const settings = store.getState().appOther.kiosksettings ?? {};
      change({
        autoprint: Boolean(settings.autoprint),
        disableScan: Boolean(settings.disable_scan),
        rearcamera: Boolean(settings.enable_rear_camera),
        fanfold: Boolean(settings.two_sided_badge),
        fanfoldreverse: !settings.fold_at_top,
        Y: settings.y_offset ?? 0,
        mirrorY: settings.y_offset ?? 0,
      });
    };
    askFirst(
      {title: kRestoreKioskSettings, primary: kYesText, secondary: kNoText},
      () => fetchKioskSettings('full').then(apply),
      true,
      true,
    );
  }, [change]);

  return {printer, change, chooseRoll, search, isSearching, foundName, toggleUsb, restore};
}
