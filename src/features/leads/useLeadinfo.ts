/*
 * Splits the leads of the user's booth into lead types and narrows them by staff member or by a
 * searched name. An effect writes the filter groups into the store under `myleads`; the hook reads
 * them back, and the first selected entry there decides whose leads are shown. A search is kept in
 * local state together with the filter and the types it was made against, which is how it is told
 * whether it still applies.
 */
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {type UserScanRecord} from '@/core/records/userRecords';
import {useLiveRows} from '@/core/storage/liveRows';
import {OfflineLeadModel} from '@/core/storage/schemas/OfflineLeadModel';
import {selAttendeeById, selAttendeesWithIds} from '@/state/appAttendees/appAttendeesSelectors';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {ownLeads} from '@/state/operations/leadQueue';
import {store} from '@/state/store';
import {ownGroup} from '@/ui/filter/filterTexts';
import {otherParty} from './leadInfo';
import {buildLeadTypes, chartOf, filterByStaff, type LeadTypeRecord, searchByName} from './leadTypes';

function staffFilter(members: {id: number; name: string}[], chosen: number | undefined): FilterGroupRecord[] {
  const {kAllText, KBoothAndCard} = LanguageText.dynamic;
  return [
    {
      order: 1,
      ...ownGroup('kTeamMember'),
      data: [
        {key: 'all', value: kAllText, text: 'kAllText'},
        ...members.map(({id, name}) => ({key: `${id}`, value: name, selected: id === chosen})),
      ],
    },
    {
      order: 2,
      ...ownGroup('kOtherFilter'),
      data: [{key: 'v-card', value: KBoothAndCard, text: 'KBoothAndCard'}],
    },
  ];
}

type Search = {text: string; types: LeadTypeRecord[]; staff?: string};

/** The leads of the user's booth by their score, with the filter and the search of their list. */
export function useLeadinfo(volunteerid?: number) {
  const dispatch = useAppDispatch();
  const scanData = useAppSelector(state => state.appUser.scanData);
  const {scans, externalleads, volunteers} = scanData;
  const filterList = useAppSelector(state => state.appTemp.filterList.myleads);
  const attendees = useAppSelector(state => selAttendeesWithIds(state, {ids: volunteers}));
  const me = useAppSelector(selUserId);
  const offlineLeads = useLiveRows(OfflineLeadModel, {where: ownLeads()});
  const hasOffline = offlineLeads.length > 0;
  const [search, setSearch] = useState<Search>();

  // An object, not the bare id, so that a first run without a `volunteerid` can be told from a
  // later one: comparing ids alone would give undefined === undefined and count as an old visit.
  const preset = useRef<{volunteerid?: number}>(undefined);
  useEffect(() => {
    const names = new Map(attendees.map(({appuserid, username}) => [appuserid, username]));
    // Volunteers whose name isn't known yet are left out. The effect runs again when `attendees`
    // changes, and they join the filter then.
    const members = volunteers.map(id => ({id, name: names.get(id) ?? ''})).filter(({name}) => name);
    // What was chosen before belongs to another visit; what is chosen from now on outlives fresh data.
    const isNew = preset.current?.volunteerid !== volunteerid || !preset.current;
    preset.current = {volunteerid};
    const value = staffFilter(members, isNew ? volunteerid : undefined);
    dispatch(updateFilter({key: 'myleads', value, force: isNew}));
  }, [attendees, dispatch, volunteerid, volunteers]);

  const types = useMemo(() => buildLeadTypes(scans, externalleads, hasOffline), [scans, externalleads, hasOffline]);
  const staff = filterList.flatMap(({data}) => data).find(({selected}) => selected)?.key;
  const leadTypes = useMemo(() => {
    // A search counts only under the filter it was typed with. If it was made with staff "12" and
    // "15" is chosen afterwards, it is dropped and the leads of "15" appear.
    const isSearch = search && search.staff === staff;
    // The search runs over all types, not over those of the chosen staff member. It survives fresh
    // leads, since only the cleared search below compares `types`.
    if (isSearch && search.text) {
      const nameOf = (scan: UserScanRecord) => selAttendeeById(otherParty(scan, me))(store.getState())?.username;
      return searchByName(types, search.text, nameOf);
    }
    // A search that was cleared shows everybody, until the filter is set anew or other leads come.
    return isSearch && search.types === types ? types : filterByStaff(types, staff);
  }, [me, search, staff, types]);

  // The chart is drawn from the unfiltered `types`, so neither the filter nor a search changes it.
  return {
    leadTypes,
    generatePieChartData: useCallback(() => chartOf(types), [types]),
    filterList,
    scans,
    externalleads,
    offlineLeads,
    searchLeads: useCallback((text: string) => setSearch({text, types, staff}), [types, staff]),
  };
}
