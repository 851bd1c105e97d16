import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type InteractiveMapRecord, type MapLocationRecord} from '@/core/records/contentRecords';
import {createRealmObjects} from '@/core/storage/database';
import {findRow} from '@/core/storage/liveRows';
import {FilterModel} from '@/core/storage/schemas/FilterModel';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';

/** Larger plans are drawn smaller: the system ends an app that draws too many pixels at once. */
const LARGEST = {width: 1080, height: 1920};

export type PlanSize = {
  width: number;
  height: number;
  /** By which a large plan was made smaller. */
  ratio: number;
};

function fittingSize(width: number, height: number): PlanSize | undefined {
  if (!(width > 0 && height > 0)) return undefined;
  const isLarge = width > LARGEST.width || height > LARGEST.height;
  const ratio = isLarge ? Number(Math.min(LARGEST.width / width, LARGEST.height / height).toFixed(5)) : 1;
  return {width: width * ratio, height: height * ratio, ratio};
}

function writtenSize(mapsize: string, measurement?: string): PlanSize | undefined {
  const [width = NaN, height = NaN] = mapsize
    .split('#')
    .map(side => Common.convertToPixel(measurement, side.trim() ? Number(side) : NaN));
  return fittingSize(width, height);
}

/** The size of the plan's picture. Measuring takes a network, so it is kept for halls without one. */
async function measuredSize(mapfilepath: string): Promise<PlanSize | undefined> {
  const address = NetworkAPI.getFilePath(mapfilepath)?.uri ?? '';
  const type = `size of ${mapfilepath}`;
  try {
    const {width, height} = await MRVCustomModule.getImageSize(address);
    const size = fittingSize(width, height);
    if (size) createRealmObjects(FilterModel, [{type, data: JSON.stringify(size)}], 'type');
    return size;
  } catch {
    return parseJson(findRow(FilterModel, type)?.data);
  }
}

/** The size in which a floor plan is drawn before anybody zooms; nothing when it can't be known. */
export async function computePlanSize({
  mapsize,
  measurement,
  mapfilepath,
}: InteractiveMapRecord): Promise<PlanSize | undefined> {
  return Common.isHavingContent(mapsize) ? writtenSize(mapsize ?? '', measurement) : measuredSize(mapfilepath);
}

/** The places of a plan in the size in which it is drawn. */
export function scaledLocations(locations: readonly MapLocationRecord[], {ratio}: PlanSize) {
  return locations.map((location): MapLocationRecord => {
    const {location_x, location_y, location_width, location_height} = location;
    return {
      ...location,
      location_x: location_x * ratio,
      location_y: location_y * ratio,
      location_width: location_width * ratio,
      location_height: location_height * ratio,
    };
  });
}
