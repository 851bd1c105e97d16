/*
 * Joins a stored company record with a freshly loaded one for a details page. The stored record
 * serves until an answer is there, and detailsOf turns whichever is in use into what the page
 * shows. The loaded answer also decides whether the user counts as staff and may have the booth's
 * figures.
 */
import {useMemo} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {type CompanyDetailsRecord} from '@/core/records/companyRecords';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {useShownFor} from '@/core/ui/useShownFor';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useBoothStats} from './useBoothStats';

/** The opening of the page comes first. */
const FETCH_AFTER = 1000;

type Texts = {others?: string | null};

/** What the page of an exhibitor or sponsor shows beyond its row, as it was `stored` before and as it is now. */
export function useCompanyDetails<Info extends Texts, Details>(
  type: 'exhibitor' | 'sponsor',
  id: number,
  stored: Info | undefined,
  load: (id: number) => Promise<{obj: Info; res: CompanyDetailsRecord<unknown>} | undefined>,
  detailsOf: (record: Info | undefined) => Details,
) {
  const {userId, isAdmin} = useAppSelector(selUserState);
  const loadAnimated = async (company: number) => {
    const answer = await load(company);
    LayoutAnimationUtil.animateEaseInOut();
    return answer;
  };
  const {value, hasFailed, ask} = useAnswer(useShownFor(FETCH_AFTER, id) && loadAnimated, [id]);
  const isStaff = value?.res.extra?.associatedusers?.some(({appuserid}) => appuserid === userId);
  // Until the company's answer names its associated users, isStaff is undefined, so at first only
  // an admin's figures are asked for.
  const {value: stats, ask: askForStats} = useBoothStats(type, id, Boolean(isAdmin || isStaff));

  const record = value?.obj ?? stored;
  // A stored row with empty `others` still reaches detailsOf, but counts as missing: the page is
  // loading, or has failed once hasFailed is set.
  const isMissing = !value && !stored?.others;
  return {
    details: useMemo(() => detailsOf(record), [detailsOf, record]),
    stats,
    isLoading: isMissing && !hasFailed,
    hasFailed: isMissing && hasFailed,
    refresh: () => {
      void ask();
      void askForStats();
    },
  };
}
