/*
 * Builds the list of suggested contacts and handles the answers to their requests. The suggestions
 * in the store are cut to the visible attendees, then filtered, searched and matched with the
 * dismissed ids in a chain of memos. What the filter offers is written to the store under
 * 'suggested', the same key for which useServedFilter returns the choice. A removal goes through
 * the database: removeContact writes a row to the model from which the dismissed ids are read.
 */
import isEqual from 'fast-deep-equal';
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {type ConnectionStatus} from '@/core/records/socialRecords';
import {createRealmObjects} from '@/core/storage/database';
import {useLiveRows} from '@/core/storage/liveRows';
import {RemovedSuggestedUserModel} from '@/core/storage/schemas/RemovedSuggestedUserModel';
import {useServedFilter} from '@/features/common/useServedFilter';
import {selAllVisibleAttendeeIds} from '@/state/appAttendees/appAttendeesSelectors';
import {selEventTags} from '@/state/appEvent/appEventSelectors';
import {fetchChatThreads} from '@/state/appNetworking/appNetworkingThunks';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {fetchSuggestedContacts} from '@/state/appUser/appUserThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {updateConnectionRequestStatus} from '@/state/operations/chatOperations';
import {filterSuggestions, markDismissed, searchSuggestions, suggestionFilterGroups} from './suggestions';

/** People whom the user might want to meet: what filter and search leave of them. */
export function useSuggestedContact() {
  const dispatch = useAppDispatch();
  const suggested = useAppSelector(state => state.appUser.suggestedContacts);
  const visible = useAppSelector(selAllVisibleAttendeeIds);
  const interests = useAppSelector(selEventTags);
  const removed = useLiveRows(RemovedSuggestedUserModel);
  const {served, choice, servedIds} = useServedFilter('suggested');
  const [searched, setSearched] = useState('');
  // Chat threads whose answer is on its way. In a ref a change counts at once, even for a second
  // tap before the next render, and causes no render of its own.
  const answering = useRef(new Set<number>());

  // Who has begun to hide since the suggestions were made is no longer one.
  const contacts = useMemo(() => {
    // Turns the check per suggestion into a single lookup: 50 suggestions against 5000 visible
    // attendees take 50 lookups, not 50 walks through the list.
    const ids = new Set(visible);
    return suggested.filter(({appuserid}) => ids.has(appuserid));
  }, [suggested, visible]);

  const offered = useMemo(
    () => [...suggestionFilterGroups(contacts, interests), ...served],
    [contacts, interests, served],
  );
  // What is chosen stays for as long as the same is on offer.
  const known = useRef<typeof offered>(undefined);
  useEffect(() => {
    // The memo gives a new array whenever contacts, interests or served change, even if its
    // content is equal. Without the deep comparison each of those would write the filter anew. On
    // the first run nothing is known yet, so the offer is written.
    if (isEqual(known.current, offered)) return;
    known.current = offered;
    dispatch(updateFilter({key: 'suggested', value: offered}));
  }, [dispatch, offered]);

  const dismissed = useMemo(() => new Set(removed.map(({appuserid}) => appuserid)), [removed]);
  const contactList = useMemo(
    () => markDismissed(searchSuggestions(filterSuggestions(contacts, choice, servedIds), searched), dismissed),
    [contacts, choice, servedIds, searched, dismissed],
  );

  const fetchContacts = useCallback(() => void dispatch(fetchSuggestedContacts()), [dispatch]);
  const updateRequestStatus = useCallback(
    async (status: ConnectionStatus, chatthreadid: number) => {
      // A second answer for the same thread is dropped while the first is under way; other threads
      // aren't held up by it.
      if (answering.current.has(chatthreadid)) return;
      answering.current.add(chatthreadid);
      if (await updateConnectionRequestStatus(chatthreadid, status)) {
        // The contacts are asked for without waiting, while the threads are awaited. The thread
        // therefore stays locked until its new state has been asked for, not just until the answer
        // was sent.
        fetchContacts();
        await dispatch(fetchChatThreads({showHud: false}));
      }
      answering.current.delete(chatthreadid);
    },
    [dispatch, fetchContacts],
  );
  const removeContact = useCallback(
    (appuserid: number) => createRealmObjects(RemovedSuggestedUserModel, [{appuserid}]),
    [],
  );

  return {
    contactList,
    dismissed,
    filterCount: choice.count,
    searched,
    fetchContacts,
    searchContact: setSearched,
    updateRequestStatus,
    removeContact,
  };
}
