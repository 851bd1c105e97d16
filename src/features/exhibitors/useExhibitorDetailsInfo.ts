import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {exhibitorDetails} from './companyDetails';
import {fetchExhibitorDetails} from './storeCompany';
import {useCompanyDetails} from './useCompanyDetails';

/** All that an exhibitor's page shows beyond its row. */
export const useExhibitorDetailsInfo = (id: number) =>
  useCompanyDetails('exhibitor', id, useLiveRow(ExhibitorModel, id), fetchExhibitorDetails, exhibitorDetails);
