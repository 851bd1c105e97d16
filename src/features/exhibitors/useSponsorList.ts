import {useLiveRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';

/** Long texts that no list shows. A page that stores its details so changes no list either. */
const leftOut = ['description', 'responses', 'others'] as const;

export type SponsorRow = Omit<RowOf<typeof SponsorModel>, (typeof leftOut)[number]>;

const orders = {
  byName: ['category_details.priorityindex', 'featured desc', '_normName'],
  byOrder: ['displayorder', 'sponsorid'],
  byCategory: ['category_details.priorityindex', 'featured desc', 'sponsorid'],
} as const;

/** The active sponsors in the event's order: all of them, or those with the ids. An empty list of ids gives none. */
export function useSponsorList(ids?: readonly number[], limit?: number): SponsorRow[] {
  const order = useAppSelector(state => {
    const settings = selEventSettings(state);
    if (settings?.sponsorsort === 'az') return 'byName';
    return !(settings?.custom_settings.group_sponsors ?? true) ? 'byOrder' : 'byCategory';
  });
  return useLiveRows(SponsorModel, {
    where: {isactive: true, ...(ids && {sponsorid: {isIn: ids}})},
    order: orders[order],
    limit,
    without: leftOut,
  });
}
