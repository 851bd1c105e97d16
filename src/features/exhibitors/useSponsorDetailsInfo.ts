import {useLiveRow} from '@/core/storage/liveRows';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {getNoteForUser} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchSingleSponsor} from '@/state/operations/companyOperations';
import {sponsorDetails} from './companyDetails';
import {useCompanyDetails} from './useCompanyDetails';

const source = {type: 'sponsor', model: SponsorModel, fetch: fetchSingleSponsor, detailsOf: sponsorDetails} as const;

/** A sponsor with all that its page shows. */
export function useSponsorDetailsInfo(id: number) {
  const sponsor = useLiveRow(SponsorModel, id);
  const note = useAppSelector(state => getNoteForUser(state, {type: 'sponsor', id}));
  const {isLoading, details, stats, fetchDetails, fetchStats} = useCompanyDetails(source, id, sponsor);
  return {
    sponsor,
    note,
    isLoading,
    sponsorDetails: details,
    sponsorStats: stats,
    fetchSponsorDetails: fetchDetails,
    fetchSponsorStats: fetchStats,
  };
}
