import {useLiveRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';

/** Long texts that no list shows. A page that stores its details so changes no list either. */
const leftOut = ['about', 'responses', 'others'] as const;

export type ExhibitorRow = Omit<RowOf<typeof ExhibitorModel>, (typeof leftOut)[number]>;

/** The active exhibitors in the event's order: all of them, or those with the ids. An empty list of ids gives none. */
export function useExhibitorList(ids?: readonly number[], limit?: number): ExhibitorRow[] {
  const isByName = useAppSelector(state => selEventSettings(state)?.exhibitorsort === 'az');
  return useLiveRows(ExhibitorModel, {
    where: {isactive: true, ...(ids && {exhibitorid: {isIn: ids}})},
    order: ['featured desc', isByName ? '_normName' : 'displayorder'],
    limit,
    without: leftOut,
  });
}

/** The stored exhibitor with this id as a list shows it. */
export const useListedExhibitor = (exhibitorid: number): ExhibitorRow | undefined =>
  useLiveRows(ExhibitorModel, {where: {exhibitorid}, without: leftOut})[0];
