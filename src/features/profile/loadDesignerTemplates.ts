import {isRecord, parseJson} from '@/core/common/parseJson';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type DesignerElementRecord, type DesignerTemplateRecord} from '@/core/records/designRecords';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {fetchMyBadges} from '@/state/operations/profileOperations';
import {fetchSocialBoosts} from '@/state/operations/socialOperations';

export type CardDesign = Omit<DesignerTemplateRecord, 'layoutjson'> & {
  layers: DesignerElementRecord[];
  /** Families of the layers' own fonts, by the ids of the layers. */
  fonts: Record<string, string>;
};

/** One unreadable design must not take the others away. */
function readLayers({layoutjson}: DesignerTemplateRecord): DesignerElementRecord[] | undefined {
  const layers = parseJson<DesignerElementRecord[]>(layoutjson);
  if (!Array.isArray(layers)) return undefined;
  return layers.filter(isRecord).map(layer => ({...layer, style: layer.style ?? {}}));
}

/** A layer whose font can't be had is drawn in the next best one. */
async function loadFont({id, style}: DesignerElementRecord): Promise<[id: string, family: string] | undefined> {
  const {fontFamily = '', fontWeight = '', ttf_url: address} = style;
  if (!address?.trim()) return undefined;
  const file = await NetworkAPI.downloadFile(address);
  if (!file) return undefined;
  try {
    return [`${id}`, await MRVCustomModule.loadFontFromFile(`${fontFamily}${fontWeight}`, file.uri)];
  } catch (error) {
    console.warn('A font could not be loaded', error);
    return undefined;
  }
}

/**
 * The user's badges, or the cards for the user's categories: ready to be drawn, with their fonts. Nothing when the back
 * end gave no answer.
 */
export async function loadDesignerTemplates(
  type: 'badge' | undefined,
  groupids: number[],
): Promise<CardDesign[] | undefined> {
  const rows = await (type === 'badge' ? fetchMyBadges() : fetchSocialBoosts(groupids));
  const designs = rows?.map(async ({layoutjson, ...design}) => {
    const layers = readLayers({layoutjson, ...design});
    if (!layers) return [];
    const fonts = await Promise.all(layers.map(loadFont));
    return {...design, layers, fonts: Object.fromEntries(fonts.filter(font => font !== undefined))};
  });
  return designs && (await Promise.all(designs)).flat();
}
