import {useLiveRow} from '@/core/storage/liveRows';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {sponsorDetails} from './companyDetails';
import {fetchSponsorDetails} from './storeCompany';
import {useCompanyDetails} from './useCompanyDetails';

/** All that a sponsor's page shows beyond its row. */
export const useSponsorDetailsInfo = (id: number) =>
  useCompanyDetails('sponsor', id, useLiveRow(SponsorModel, id), fetchSponsorDetails, sponsorDetails);
