import {useEffect} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** Gives the company while it takes part in the event. Once it doesn't, its page says so and closes. */
export function useActiveCompany<Row extends {isactive: boolean}>(
  company: Row | undefined,
  farewell: 'kExhibitorDeleted' | 'kSponsorDeleted',
): Row | undefined {
  const {goBack} = useRootNavigation();
  const isActive = Boolean(company?.isactive);
  useEffect(() => {
    if (isActive) return;
    goBack();
    SKToastMsg.showToast({title: LanguageText.dynamic[farewell], type: 'error'});
  }, [isActive, goBack, farewell]);
  return isActive ? company : undefined;
}
