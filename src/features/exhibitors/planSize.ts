import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type InteractiveMapRecord, type MapLocationRecord} from '@/core/records/contentRecords';
import {createRealmObjects} from '@/core/storage/database';
import {findRow} from '@/core/storage/liveRows';
import {FilterModel} from '@/core/storage/schemas/FilterModel';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';

/** Larger plans are drawn smaller. */
const LARGEST = {width: 1080, height: 1920};

export type PlanSize = {
  width: number;
  height: number;
  /** By which a large plan was made smaller. */
  ratio: number;
  /** Pixels of the picture's file for each drawn one, on plans whose places are given in these. */
  divisor: number;
};

const usable = (size: PlanSize) => (size.width > 0 && size.height > 0 && size.divisor > 0 ? size : undefined);

function writtenSize(mapsize: string, measurement?: string): PlanSize | undefined {
  const [width = NaN, height = NaN] = mapsize
    .split('#')
    .map(side => Common.convertToPixel(measurement, side.trim() ? Number(side) : NaN));
  const isLarge = width > LARGEST.width || height > LARGEST.height;
  const ratio = isLarge ? Number(Math.min(LARGEST.width / width, LARGEST.height / height).toFixed(5)) : 1;
  return usable({width: width * ratio, height: height * ratio, ratio, divisor: 1});
}

/** The size of the plan's picture. Measuring takes a network, so it is kept for halls without one. */
async function measuredSize(mapfilepath: string): Promise<PlanSize | undefined> {
  const address = NetworkAPI.getFilePath(mapfilepath)?.uri ?? '';
  const type = `size of ${mapfilepath}`;
  try {
    const file = await MRVCustomModule.getImageSize(address);
    const drawn = await MRVCustomModule.getImageSize(address, true);
    const size = usable({...drawn, ratio: 1, divisor: file.width / drawn.width});
    if (size) createRealmObjects(FilterModel, [{type, data: JSON.stringify(size)}], 'type');
    return size;
  } catch {
    return parseJson(findRow(FilterModel, type)?.data);
  }
}

/** The size in which a floor plan is drawn before anybody zooms; nothing when it can't be known. */
export async function readPlanSize({
  mapsize,
  measurement,
  mapfilepath,
}: InteractiveMapRecord): Promise<PlanSize | undefined> {
  return Common.isHavingContent(mapsize) ? writtenSize(mapsize ?? '', measurement) : measuredSize(mapfilepath);
}

/** The places of a plan in the size in which it is drawn. */
export function scaledLocations(locations: readonly MapLocationRecord[], {ratio, divisor}: PlanSize) {
  const scale = ratio / divisor;
  return locations.map((location): MapLocationRecord => {
    const {location_x, location_y, location_width, location_height} = location;
    return {
      ...location,
      location_x: location_x * scale,
      location_y: location_y * scale,
      location_width: location_width * scale,
      location_height: location_height * scale,
    };
  });
}
