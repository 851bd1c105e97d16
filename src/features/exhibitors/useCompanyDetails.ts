import {useCallback, useState} from 'react';

import {type CompanyDetailsRecord, type ExhibitorStatsRecord} from '@/core/records/companyRecords';
import {type Model} from '@/core/storage/schema';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchBoothStats} from '@/state/operations/companyOperations';
import {storeCompany} from './storeCompany';

type Texts = {others?: string | null};

/** What exhibitors and sponsors don't have in common. It stays the same object. */
type CompanySource<Info, Details> = {
  type: 'exhibitor' | 'sponsor';
  model: Model;
  fetch: (id: number, edit?: boolean) => Promise<{obj: Info & Texts; res: CompanyDetailsRecord<unknown>} | undefined>;
  detailsOf: (record: (Info & Texts) | undefined) => Details;
};

/** What the page of an exhibitor or sponsor shows beyond its row, fetched when the page asks for it. */
export function useCompanyDetails<Info, Details>(
  {type, model, fetch, detailsOf}: CompanySource<Info, Details>,
  id: number,
  stored: (Info & Texts) | undefined,
) {
  const {userId, isAdmin} = useAppSelector(selUserState);
  const [isLoading, setLoading] = useState(!stored?.others);
  const [details, setDetails] = useState(() => detailsOf(stored));
  const [stats, setStats] = useState<ExhibitorStatsRecord>();

  const fetchStats = useCallback(
    async (companyid: number) => {
      const figures = await fetchBoothStats(type, companyid);
      if (!figures) return;
      LayoutAnimationUtil.animateEaseInOut();
      setStats(figures);
    },
    [type],
  );
  /** Gives the record, or nothing when it could not be had. With `edit` it is for the caller alone. */
  const fetchDetails = useCallback(
    async (edit?: boolean) => {
      const reply = await fetch(id, edit);
      if (!reply) return undefined;
      const {obj, res} = reply;
      LayoutAnimationUtil.animateEaseInOut();
      setLoading(false);
      if (edit) return obj;

      setDetails(detailsOf(obj));
      storeCompany(model, id, obj);
      const isStaff = res.extra?.associatedusers?.some(({appuserid}) => appuserid === userId);
      if (isAdmin || isStaff) void fetchStats(id);
      return obj;
    },
    [fetch, id, detailsOf, model, isAdmin, userId, fetchStats],
  );
  return {isLoading, details, stats, fetchDetails, fetchStats};
}
