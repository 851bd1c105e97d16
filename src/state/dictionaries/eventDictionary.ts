/*
 * Builds the app's event record from a back-end row. Listed columns are copied as they are, the
 * splash image is chosen by screen height, and the first settings entry is decoded from its JSON
 * texts. The local file paths come last, because they are derived from the picture names already
 * in the record. The row itself is not changed.
 */
import {Dimensions, PixelRatio} from 'react-native';

import {Common} from '@/core/common/Common';
import {deepCopy} from '@/core/common/deepCopy';
import {parseRecord} from '@/core/common/parseJson';
import {readColumns} from '@/core/records/columns';
import {type EventRecord, type EventRow, type EventSettingsRecord} from '@/core/records/eventRecords';
import {recordOf} from './pickColumns';

/**
 * A column that isn't listed here never reaches the record by copying; one that the row lacks
 * stays absent.
 */
const COLUMNS: (keyof EventRecord)[] = [
  'eventid',
  'country',
  'eventcover',
  'covervideo',
  'splashvideo',
  'eventdescription',
  'eventenddate',
  'eventicon',
  'eventname',
  'eventstartdate',
  'eventtimezone',
  'seocode',
  'themecolor',
  'darkthemecolor',
  'announcement',
  'eventcode',
  'chatinvites',
  'isautopublish_qa',
  'showconvertedtimezone',
  'shownetworkingusercount',
  'supportenabled',
];

/**
 * Each of these ends up as an object, even when missing or unreadable. `profileshare` is not among
 * them, because an empty one must stay empty.
 */
const JSON_SETTINGS = [
  'meetingsettings',
  'advertisment_settings',
  'overview_settings',
  'session_settings',
  'matchmaking_criteria',
  'custom_settings',
] as const;

/** The column with the splash image that fits the device's screen. */
function splashColumn(): string {
  // `Dimensions` measures in density-independent units, so the ratio turns them into pixels: 800
  // at a ratio of 3 is 2400, which takes `androidsplashscreen4`.
  const height = Dimensions.get('screen').height * PixelRatio.get();
  if (height > 2500) return 'androidsplashscreen2';
  if (height > 2300) return 'androidsplashscreen4';
  return height > 2200 ? 'androidsplashscreen1' : 'androidsplashscreen3';
}

/** Switches and sizes can come as texts, and a "0" would count as yes. */
const withNumbers = (settings: object): unknown =>
  JSON.parse(JSON.stringify(settings), (_name, value: unknown) =>
    typeof value === 'string' && /^\d{1,3}$/.test(value) ? Number(value) : value,
  );

function decodeSettings(row: Record<string, unknown>): EventSettingsRecord {
  // The copy keeps the decoding below out of the caller's row.
  const settings: Record<string, unknown> = deepCopy(row);
  // Texts of one to three digits become numbers at any depth: "0" turns into 0, while "1200" stays
  // a text.
  for (const name of JSON_SETTINGS) settings[name] = withNumbers(parseRecord(settings[name]));
  if (settings.profileshare) settings.profileshare = parseRecord(settings.profileshare);
  // Relies on the loop above having made `custom_settings` an object. The defaults apply as a
  // whole: an event that sends only `{notes: false}` gets no `bookmarks` added.
  (settings as EventSettingsRecord).custom_settings.user_feature ??= {
    notes: true,
    bookmarks: true,
    notifications: true,
  };
  return readColumns(settings as EventSettingsRecord);
}

/** Turns an event row of the back end into the record that the app keeps. */
export function eventDictionary(row: EventRow): EventRecord {
  const {eventsettings_by_eventid: settings} = row as {eventsettings_by_eventid?: Record<string, unknown>[] | null};
  const event = recordOf<EventRecord>(row, COLUMNS);
  // Set even when the row lacks the column; the member is then there, but undefined.
  event.splashimg = row[splashColumn()] as string | undefined;
  // With no list, null or an empty list, `settings` stays absent.
  if (settings?.[0]) event.settings = decodeSettings(settings[0]);
  // Needs `splashimg` from above. A picture that the event lacks gets an undefined path.
  event.imgpaths = {
    icon: Common.getHashedFilePath(event.eventicon),
    cover: Common.getHashedFilePath(event.eventcover),
    coverVideo: Common.getHashedFilePath(event.covervideo),
    splashVideo: Common.getHashedFilePath(event.splashvideo),
    splash: Common.getHashedFilePath(event.splashimg),
  };
  return event;
}
