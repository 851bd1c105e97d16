import {isServerPath} from '@/core/common/isServerPath';
import {parseRecord} from '@/core/common/parseJson';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type KioskBadgeData} from '@/core/records/badgeRecords';
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {type KioskUser} from '@/core/records/kioskRecords';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {store} from '@/state/store';
import {badgePageSize, fontOf, layersOf} from './badgeDesign';
import {badgeSource} from './badgeSource';
import {badgeUser} from './badgeUser';
import {fetchForBadge} from './portraitOf';
import {readFold} from './readFold';

/** A layer whose font can't be had is drawn in the next best one. */
async function loadFont(layer: DesignerElementRecord): Promise<[id: string, family: string][]> {
  const font = fontOf(layer);
  if (!font) return [];
  try {
    const family = await MRVCustomModule.loadFontFromFile(font.family, `${APP_CONFIGS.mainPath}${font.file}.ttf`);
    return [[`${layer.id}`, family]];
  } catch {
    return [];
  }
}

/** Where all pictures lie on the device, that of somebody who has just registered can still be missing. */
async function keepPortrait(layers: DesignerElementRecord[], path: string | null | undefined): Promise<void> {
  const isShown = layers.some(({name, hidden}) => name === '#profil_logo' && !hidden);
  const hasPictures = store.getState().appOther.isKioskProfileImagesOffline;
  if (isShown && hasPictures && isServerPath(path)) await fetchForBadge(path);
}

/** Everything that the attendee's badge is drawn from; nothing without a design for it. */
export async function exportKioskUser(row: KioskUser): Promise<KioskBadgeData | undefined> {
  const source = badgeSource(row);
  if (!source) return undefined;
  const {record, template, badgeTemplate} = source;
  const {twosided, twosidedreverse, dpi} = readFold();
  const layers = layersOf(template);
  const [userData, fonts] = await Promise.all([
    badgeUser(record, ', '),
    Promise.all(layers.map(loadFont)),
    keepPortrait(layers, record.profileurl),
  ]);
  return {
    userData,
    badgeTemplate,
    templateData: layers,
    userResponses: parseRecord(record.form_values),
    twosided,
    twosidedreverse,
    ...badgePageSize(badgeTemplate, dpi),
    fontList: Object.fromEntries(fonts.flat()),
  };
}
