import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type KioskBadgeData} from '@/core/records/badgeRecords';
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {type KioskUser} from '@/core/records/kioskRecords';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {store} from '@/state/store';
import {badgePageSize, chooseDesign, fontOf, layersOf, USUAL_DPI} from './badgeDesign';
import {badgeUser} from './badgeUser';
import {recordOf} from './kioskUsers';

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

/** Everything that the attendee's badge is drawn from; nothing without a design for it. */
export async function exportKioskUser(
  row: KioskUser | undefined,
  twosided: boolean,
  twosidedreverse = false,
  samepage = false,
  Y = 0,
  mirrorY = 0,
  dpi = USUAL_DPI,
): Promise<KioskBadgeData | undefined> {
  if (!row?.appuserid) return undefined;
  const record = recordOf(row);
  const design = chooseDesign(store.getState().appOther.badgetemplates ?? [], record.usercategory);
  if (!design?.template) return undefined;
  const {template, ...rest} = design;
  const [userData, fonts] = await Promise.all([
    // A photo taken at the kiosk stands in the row alone.
    badgeUser({...record, profileurl: row.profileurl || record.profileurl}, ', '),
    Promise.all(layersOf(template).map(loadFont)),
  ]);
  return {
    userData,
    badgeTemplate: JSON.stringify(rest),
    templateData: template,
    userResponses: record.form_values ?? '',
    twosided,
    twosidedreverse,
    samepage,
    Y,
    mirrorY,
    ...badgePageSize(design, dpi),
    fontList: Object.fromEntries(fonts.flat()),
  };
}
