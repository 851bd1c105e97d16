import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {getNoteForUser} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchSingleExhibitor} from '@/state/operations/companyOperations';
import {exhibitorDetails} from './companyDetails';
import {useCompanyDetails} from './useCompanyDetails';

const source = {
  type: 'exhibitor',
  model: ExhibitorModel,
  fetch: fetchSingleExhibitor,
  detailsOf: exhibitorDetails,
} as const;

/** An exhibitor with all that its page shows. */
export function useExhibitorDetailsInfo(id: number) {
  const exhibitor = useLiveRow(ExhibitorModel, id);
  const note = useAppSelector(state => getNoteForUser(state, {type: 'exhibitor', id}));
  const {isLoading, details, stats, fetchDetails, fetchStats} = useCompanyDetails(source, id, exhibitor);
  return {
    exhibitor,
    note,
    isLoading,
    exhibitorDetails: details,
    exhibitorStats: stats,
    fetchExhibitorDetails: fetchDetails,
    fetchExhibitorStats: fetchStats,
  };
}
