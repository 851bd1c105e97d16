/*
 * Joins the live sponsor list with the served filter and a typed search, and turns what is left
 * into rows for the directory. The same list feeds the filter hook, the search, its log and the
 * entries for the recommendations. A new search text is stored first and then logged.
 */
import {useCallback, useMemo, useState} from 'react';

import {searchCompanies} from './directoryFilter';
import {sponsorRows} from './sponsorRows';
import {useDirectoryFilter} from './useDirectoryFilter';
import {useRecommended} from './useRecommended';
import {useSearchLog} from './useSearchLog';
import {useSponsorList} from './useSponsorList';

/** The sponsor directory: what its filter or its search leaves of the live list. With `ids` it holds only those. */
export function useSponsorInfo(ids?: readonly number[], grouped = true) {
  const logSearch = useSearchLog('sponsors');
  const sponsors = useSponsorList(ids);
  const {filterList, choice, servedIds} = useDirectoryFilter('sponsor', sponsors);
  const [searched, setSearched] = useState('');

  const result = useMemo(() => {
    // Without served ids nobody is left out, while an empty array of them makes an empty set and
    // leaves no sponsor.
    const chosen = servedIds && new Set(servedIds);
    // A search looks through everybody, whatever the filter says.
    const found = searched.trim()
      ? searchCompanies(sponsors, searched)
      : sponsors.filter(({sponsorid}) => !chosen || chosen.has(sponsorid));
    return sponsorRows(found, grouped);
  }, [sponsors, servedIds, searched, grouped]);

  const searchSponsor = useCallback(
    (text: string) => {
      setSearched(text);
      // The log gets the whole list and not the result, since a search ignores the filter.
      logSearch(text, sponsors);
    },
    [sponsors, logSearch],
  );

  const entries = useMemo(
    () => sponsors.map(({sponsorid, featured_order}) => ({id: sponsorid, featured_order})),
    [sponsors],
  );
  return {
    result,
    filterList,
    filterCount: choice.count,
    searched,
    searchSponsor,
    recommended: useRecommended('sponsor', entries),
  };
}
