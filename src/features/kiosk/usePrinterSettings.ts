/*
 * Offers the printer settings for editing, with each action writing its part straight to the store
 * through `change`; there is no separate saving, and `printer` shows the new values on the next
 * render. Pickers, the network search, the USB switch and the event's own settings all end there.
 * Only the search state and the name last picked are held locally, and these are lost when the
 * screen closes.
 */
import {useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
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

/** The device's printer with everything that can be set about it. Each change holds at once. */
export function usePrinterSettings() {
  const dispatch = useAppDispatch();
  const {isInFront, navigate} = useRootNavigation();
  const printer = useAppSelector(state => state.appSettings.printerSettings);
  const [isSearching, setSearching] = useState(false);
  const [foundName, setFoundName] = useState('');
  const {brothermodelprefix, connectViaUSB, type} = printer;

  const change = (changes: Partial<PrinterSettingsRecord>) => void dispatch(setPrinterSettings(changes));

  // The prefix is what stands before the first hyphen, so a model beginning with `QL-` gives `QL`.
  // Both are written together because `chooseRoll` goes by the prefix alone.
  const chooseModel = (brothermodel: string) =>
    change({brothermodel, brothermodelprefix: brothermodel.split('-')[0] as typeof brothermodelprefix});

  const chooseRoll = () => {
    // Only these two prefixes have a list of rolls to pick from. Another one leads to the screen
    // for a custom roll, and without a prefix nothing happens.
    if (brothermodelprefix !== 'QL' && brothermodelprefix !== 'PT') {
      if (brothermodelprefix) navigate('CustomRoll');
      return;
    }
    showPicker({
      title: LanguageText.dynamic.kSelectRollText,
      data: PrinterConstants[`${brothermodelprefix}Rolls`].map(id => ({id, title: id})),
      selected: printer.brotherroll,
      onSelect: brotherroll => change({brotherroll}),
    });
  };

  const search = async () => {
    if (!type) return;
    setSearching(true);
    const found = await findPrinters(printer);
    setSearching(false);
    // It takes some seconds, and visitors must not get to choose a printer.
    if (!found.length || !isInFront()) return;
    // The ids are positions in `found`, which lets `onSelect` get name and address back from the
    // number alone. When the present address is not among them, `selected` is -1 and fits no
    // entry.
    showPicker({
      title: LanguageText.dynamic.kSelectPrinter,
      data: found.map(({name, ip}, id) => ({id, title: `${name} (${ip})`})),
      selected: found.findIndex(({ip}) => ip === printer.ip),
      onSelect: place => {
        const {name, ip} = found[place];
        setFoundName(name);
        change({ip});
        // For this type the found name doubles as the model, so the prefix is set along with it.
        if (type === 'brother') chooseModel(name);
      },
    });
  };

  const toggleUsb = () => {
    // `connectViaUSB` keeps the value of this render even after `change`, so the next line returns
    // when USB was just switched off. The model name is emptied with it, and is looked up again on
    // switching on.
    change(connectViaUSB ? {connectViaUSB: false, printerModelName: ''} : {connectViaUSB: true});
    if (connectViaUSB) return;
    void findUsbPrinter(type).then(printerModelName => printerModelName && change({printerModelName}));
  };

  /** Takes over what the organisers have set for all kiosks of the event. The printer itself stays. */
  const restore = () => {
    const {kRestoreKioskSettings, kYesText, kNoText} = LanguageText.dynamic;
    const apply = () => {
      // Read from the store only now, after the fetch has ended; a value taken at render would be
      // the one from before it.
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
  };

  return {printer, change, chooseModel, chooseRoll, search, isSearching, foundName, toggleUsb, restore};
}
