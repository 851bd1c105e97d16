import {Common} from '@/core/common/Common';
import {APP_CONFIGS, EVENT_CONSTANTS, OVERVIEW_EVENT_MENU} from '@/core/constants/appConstants';
import {getAppLanguage, LanguageText, setLanguageContent} from '@/core/language/LanguageText';
import {readTranslation} from '@/core/language/storedTranslation';
import {type EventRecord} from '@/core/records/eventRecords';
import {DarkColors, LightColors, SKColors} from '@/core/theme/SKColors';
import {files} from '@/platform/files';

type AppSetupOptions = {
  /** Puts everything back to the app's own look and deletes what was downloaded. */
  reset?: boolean;
  eventInfo?: EventRecord;
  language?: string;
  /** The language's texts, as JSON text or decoded. */
  content?: unknown;
  /** Restarts the app when the language is read in the other direction. */
  applyRestart?: boolean;
};

const DOWNLOADED = /\.(png|jpg|mov|mp4|json|pdf)$/;

let latestLanguageSwitch = 0;

/** Requests and everything drawn from now on belong to this event; without one they are the app's own again. */
export function applyEventLook(event?: Pick<EventRecord, 'eventid' | 'themecolor' | 'darkthemecolor'>): void {
  EVENT_CONSTANTS.eventid = event?.eventid ?? 0;
  LightColors[SKColors.theme] = Common.hexToRgb(event?.themecolor);
  DarkColors[SKColors.theme] = Common.hexToRgb(event?.darkthemecolor);
  APP_CONFIGS.eventFont = 'DMSans';
}

async function listFolder(folder: string): Promise<string[]> {
  try {
    return await files.list(folder);
  } catch {
    return [];
  }
}

/** Ends with the deletion, so that it can't hit what the next event downloads. */
async function deleteDownloads(): Promise<void> {
  const [downloads, cached] = await Promise.all([listFolder(APP_CONFIGS.mainPath), listFolder(files.cachesPath)]);
  await Promise.allSettled(
    [...downloads.filter(path => DOWNLOADED.test(path)), ...cached].map(path => files.remove(path)),
  );
}

function switchLanguage({language, content, applyRestart}: AppSetupOptions): void {
  setLanguageContent(language, content, applyRestart);
  OVERVIEW_EVENT_MENU.name = LanguageText.dynamic.kOverviewText;
}

/**
 * Gives the app the look and the language of an event, or with `reset` its own. Everything but a stored translation
 * and the deletion of files is in force when the call returns.
 */
export async function eventBasedAppSetup(options: AppSetupOptions): Promise<void> {
  const {reset, eventInfo, language, content, applyRestart} = options;
  if (reset) {
    latestLanguageSwitch += 1;
    applyEventLook();
    switchLanguage(options);
    await deleteDownloads();
  } else if (eventInfo) {
    const languageSwitch = ++latestLanguageSwitch;
    applyEventLook(eventInfo);
    const texts = content || (await readTranslation(language));
    // Another event or language may have been chosen while the file was read.
    if (languageSwitch === latestLanguageSwitch) switchLanguage({...options, content: texts});
  } else if (applyRestart && getAppLanguage() === 'en') {
    switchLanguage(options);
  } else {
    OVERVIEW_EVENT_MENU.name = LanguageText.dynamic.kOverviewText;
  }
}
