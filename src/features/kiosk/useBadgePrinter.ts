import {useCallback, useEffect, useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {pause} from '@/core/common/pause';
import {devLog} from '@/core/devLog';
import {type BadgePageSize} from '@/core/records/badgeRecords';
import {BrotherCustomModule, pingPrinter, printBadge, ZebraCustomModule} from '@/platform/printer';
import {type PrintAnswer} from '@/platform/printer.types';
import {PRINTER_PORT} from '@/platform/printers/printerPort';
import {setPrinterSettings} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';
import {lookAtBuiltInPrinter} from './findBuiltInPrinter';

const PING = 5000;
const CONNECT_AFTER = 100;
/** Nobody waits longer for a printer that says nothing: printing finds out what is wrong with it. */
const LOOK_LIMIT = 5000;

const readSettings = () => store.getState().appSettings.printerSettings;
/** The maker's operations for a printer on the cable. */
const attachedModule = () => (readSettings().type === 'zebra' ? ZebraCustomModule : BrotherCustomModule);

/** The device's badge printer, as the printer settings name it. */
export function useBadgePrinter() {
  const dispatch = useAppDispatch();
  const {ip, port, type, connectViaUSB} = useAppSelector(state => state.appSettings.printerSettings);
  const builtIn = useAppSelector(state => state.appTemp.sunmiPOS);
  const [answers, setAnswers] = useState(false);
  /** Ends when the printer on the cable has been looked at for the newest badge. */
  const looking = useRef<Promise<unknown>>(undefined);

  const asksNetwork = !builtIn && !connectViaUSB && Boolean(ip);
  const pingedPort = (type === 'zebra' && Number(port)) || PRINTER_PORT;
  useEffect(() => {
    if (!asksNetwork) return undefined;
    let isCurrent = true;
    const checkPrinterOnline = async () => {
      const isThere = !Common.isValidIPv4(ip) || (await pingPrinter(ip, PING, pingedPort));
      if (isCurrent) setAnswers(isThere);
    };
    const timer = setInterval(() => void checkPrinterOnline(), PING);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [asksNetwork, ip, pingedPort]);

  useEffect(() => {
    if (!connectViaUSB) return undefined;
    const connect = async () => {
      const printerModelName = await attachedModule().discoverAndConnect();
      if (printerModelName) dispatch(setPrinterSettings({printerModelName}));
    };
    const timer = setTimeout(() => {
      connect().catch((error: unknown) => devLog('No printer was found by USB', error));
    }, CONNECT_AFTER);
    return () => clearTimeout(timer);
  }, [connectViaUSB, dispatch]);

  /** Called when a badge is begun, so that the printer has been looked at by the time the badge is printed. */
  const lookAtPrinter = useCallback(() => {
    if (store.getState().appTemp.sunmiPOS) void lookAtBuiltInPrinter();
    const check = readSettings().connectViaUSB ? attachedModule().checkPrinterStatus() : undefined;
    looking.current = check && Promise.race([check.catch(() => undefined), pause(LOOK_LIMIT)]);
  }, []);

  /**
   * Prints all pages of the newest badge and always ends: with "YES", with the reason of a failure, or with nothing when
   * `signal` was aborted before the first page went out. There is never a second print beside it.
   */
  const print = useCallback(async (pageSize: BadgePageSize, signal: AbortSignal): Promise<PrintAnswer | undefined> => {
    await looking.current;
    if (signal.aborted) return undefined;
    const {sunmiPOS} = store.getState().appTemp;
    return printBadge({
      settings: readSettings(),
      builtInPrinter: sunmiPOS && {model: sunmiPOS.model ?? '', ready: sunmiPOS.ready},
      pageSize: {width: pageSize.zebraPageWidth, height: pageSize.zebraPageHeight},
    });
  }, []);

  /** Whether the printer answers. Nothing is shown for one that can't be asked, as by USB. */
  const printerOnline = builtIn ? builtIn.ready : connectViaUSB ? undefined : asksNetwork && answers;
  return {printerOnline, lookAtPrinter, print};
}
