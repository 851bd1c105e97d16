import {storeFittingRows} from '@/core/storage/database';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {crashReports} from '@/platform/crashReports';

/** Stores the exhibitors and sponsors of a reply. One that is spoilt must not cost the others. */
export function storeCompanies(
  {exhibitors, sponsors}: {exhibitors?: object[]; sponsors?: object[]},
  options: {deleteMissing?: boolean; extraFields?: object},
): void {
  const refused = [
    ...(exhibitors ? storeFittingRows(ExhibitorModel, exhibitors, options) : []),
    ...(sponsors ? storeFittingRows(SponsorModel, sponsors, options) : []),
  ];
  if (refused.length) crashReports.record('Rows were refused', [...new Set(refused.map(({cause}) => cause))].join());
}
