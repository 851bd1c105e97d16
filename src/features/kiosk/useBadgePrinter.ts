import {useCallback, useEffect, useState} from 'react';

import {Common} from '@/core/common/Common';
import {pingPrinter, printBadge} from '@/platform/printer';
import {useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';
import {type BadgePrinter} from './badgePrinting.types';

const PING = 5000;

/** The device's badge printer, as the printer settings name it. */
export function useBadgePrinter(): BadgePrinter {
  const {ip, connectViaUSB} = useAppSelector(state => state.appSettings.printerSettings);
  const builtIn = useAppSelector(state => state.appTemp.sunmiPOS);
  const [answers, setAnswers] = useState(false);

  useEffect(() => {
    if (builtIn || !ip) return undefined;
    const ask = async () => setAnswers(!Common.isValidIPv4(ip) || (await pingPrinter(ip, PING)));
    const timer = setInterval(() => void ask(), PING);
    return () => clearInterval(timer);
  }, [builtIn, ip]);

  const lookAtPrinter = useCallback(() => undefined, []);
  const print = useCallback<BadgePrinter['print']>(async ({pageSize, images}, signal) => {
    if (signal.aborted) return undefined;
    const {appSettings, appTemp} = store.getState();
    const {sunmiPOS} = appTemp;
    return printBadge({
      settings: appSettings.printerSettings,
      builtInPrinter: sunmiPOS && {model: sunmiPOS.model ?? '', ready: sunmiPOS.ready},
      pageSize: {width: pageSize.zebraPageWidth, height: pageSize.zebraPageHeight},
      images,
    });
  }, []);

  const isOnline = builtIn ? builtIn.ready : answers;
  return {isOnline: connectViaUSB ? undefined : isOnline, lookAtPrinter, print};
}
