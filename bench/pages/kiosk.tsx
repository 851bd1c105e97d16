/*
 * Measures the kiosk desk in two ways: how long it takes to load all attendees, and how long a
 * code takes to become a drawn badge. Desk runs the app's hooks inside React and hands their
 * latest result to a module variable, through which drawBadges looks up codes and follows the
 * print state. The attendee table and the session token are shared, so each run empties the table
 * and sets the token before it loads.
 */
import {useEffect} from 'react';
import {View} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {deleteRows} from '@/core/storage/liveRows';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BadgeDrawing} from '@/features/kiosk/components/BadgeDrawing';
import {fetchAttendeesParallel} from '@/features/kiosk/fetchAttendeesParallel';
import {KioskPrintState} from '@/features/kiosk/KioskPrintState';
import {useBadgeDesk} from '@/features/kiosk/useBadgeDesk';
import {useDrawnBadge} from '@/features/kiosk/useDrawnBadge';
import {updateBadgeTemplates} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {type Comparison} from './Comparison';
import {nextFrame, pause, timed} from './moments';
import {show} from './stage';

const ALL = 50_000;
const FEW = 100;
const PAGE = 1000;
const AT_ONCE = 5;
const BADGES = 8;

const printer = {printerOnline: undefined, lookAtPrinter: () => undefined, print: async () => 'YES'};

/**
 * Set by Desk after each of its renders, as code outside React can't call the hook.
 */
let desk: ReturnType<typeof useBadgeDesk> | undefined;

function Desk() {
  const {drawing, makeBadge} = useDrawnBadge();
  const current = useBadgeDesk({printer, makeBadge, isAutomatic: false});
  useEffect(() => {
    // Without a dependency list the effect runs after each render, so the print state read outside
    // is that of the last one.
    desk = current;
  });
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.hideOverflow]}>
      {drawing && <BadgeDrawing key={drawing.id} badgeData={drawing.badgeData} onDrawn={drawing.onDrawn} />}
    </View>
  );
}

/**
 * The bare cost of the requests: 50 pages of a thousand, read and parsed by five readers at a
 * time, with nothing stored.
 */
async function fetchAndParse(): Promise<void> {
  let next = 0;
  const read = async () => {
    while (next < ALL / PAGE) {
      // The page number is taken and raised before the wait, so no two readers ask for the same
      // page.
      const reply = await fetch(`/bench/api/insights/_table/appuser?offset=${next++ * PAGE}&count=${ALL}`);
      await reply.json();
    }
  };
  await Promise.all(Array.from({length: AT_ONCE}, read));
}

async function takeIn(count: number): Promise<void> {
  // The demo server's pages then know how many there are.
  NetworkAPI.userAccess.sessionToken = `${count}`;
  const result = await fetchAttendeesParallel(() => undefined);
  if (!result?.isComplete) throw new Error('Not all attendees came');
}

/** The mean time from a code to a badge that can be printed, among so many attendees. */
async function drawBadges(count: number): Promise<number> {
  deleteRows(KioskUserModel);
  await takeIn(count);
  // Otherwise the browser would save the whole table while badges are drawn.
  window.dispatchEvent(new Event('pagehide'));
  await pause(1000);
  let sum = 0;
  for (let round = 0; round <= BADGES; round++) {
    // Codes from the middle of nine equal parts of the table: among 100 attendees these are 5, 16,
    // 27 and so on to 94.
    const code = `HMF-U-${Math.floor((count * (round + 0.5)) / (BADGES + 1))}`;
    const time = await timed(async () => {
      void desk?.lookUpCode(code);
      // The lookup isn't awaited; the badge counts as drawn when the state says so. The variable
      // is read anew on each frame because a render replaces its object.
      while (desk?.printState !== KioskPrintState.Preview) await nextFrame();
    });
    // The first one loads fonts.
    if (round > 0) sum += time;
    desk?.resetToScanning();
    // Otherwise the preview of this badge could end the next wait before its own badge is drawn.
    while (desk?.printState !== KioskPrintState.Scanning) await nextFrame();
  }
  return sum / BADGES;
}

/** All attendees taken into the table of the desk, beside their requests alone. */
export function kioskPeople(): Comparison {
  EVENT_CONSTANTS.eventid = 2417;
  return {
    app: () => {
      deleteRows(KioskUserModel);
      return timed(() => takeIn(ALL));
    },
    floor: () => timed(fetchAndParse),
  };
}

/** From a code to the drawn badge, among all attendees and among a few. */
export async function kioskBadge(): Promise<Comparison> {
  EVENT_CONSTANTS.eventid = 2417;
  // Shared by the three layers; the code replaces the whole style, so it has no font size or
  // colour.
  const layer = {hidden: false, x: 40, style: {width: 600, height: 90, fontSize: 64, color: '#103040'}};
  const template = JSON.stringify([
    {...layer, id: 'a', name: '#full_name', htmlType: 'div', y: 60, fitcontent: true},
    {...layer, id: 'b', name: '#company_name', htmlType: 'div', y: 170, fitcontent: true},
    {...layer, id: 'c', name: '#qr_code', htmlType: 'zoominout', y: 300, style: {width: 180, height: 180}},
  ]);
  store.dispatch(updateBadgeTemplates([{template, badge_size: '10#7', measurement: 'cm', isdefault: 1}]));
  await show(Desk);
  return {app: () => drawBadges(ALL), floor: () => drawBadges(FEW)};
}
