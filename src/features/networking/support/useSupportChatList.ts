/*
 * Loads the support threads while the screen has focus, stores them, and shows them from the
 * device's database, split by whether they are closed. Fetched rows reach the list only through
 * storage, whereas passcodes go past it into a map in memory that `passcodeOf` reads.
 */
import {useCallback, useMemo} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {useAnswer} from '@/core/http/useAnswer';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {storeFittingRows} from '@/core/storage/database';
import {updateRows, useLiveRows} from '@/core/storage/liveRows';
import {type RowOf} from '@/core/storage/schema';
import {SuppportChatThreadModel} from '@/core/storage/schemas/SuppportChatThreadModel';
import {fetchSupportChatThreads} from '@/state/operations/chatOperations';

export type SupportThread = RowOf<typeof SuppportChatThreadModel>;

/** Sign-in passcodes of the last fetch. They are kept nowhere else. */
let passcodes = new Map<string, string>();
/**
 * Gives undefined before the first load and for threads without a passcode. A new map redraws
 * nothing by itself.
 */
export const passcodeOf = (useremail: string) => passcodes.get(useremail);

async function loadThreads(): Promise<true | undefined> {
  const rows = await fetchSupportChatThreads();
  // After a refusal the former passcodes and the stored threads stay as they are.
  if (!rows) return undefined;
  passcodes = new Map(rows.flatMap(({useremail, passcode}) => (passcode ? [[useremail, passcode]] : [])));
  // Takes the passcode out of each row before it is written to the database.
  const stored = rows.map(({passcode: _passcode, ...thread}) => thread);
  storeFittingRows(SuppportChatThreadModel, stored, {deleteMissing: true});
  return true;
}

/** All conversations with the organisers, the open and the resolved ones. */
export function useSupportChatList() {
  const threads = useLiveRows(SuppportChatThreadModel, {order: ['unixtimestamp desc']});
  const allThreads = useMemo(() => {
    const isClosed = ({chattype}: SupportThread) => chattype === APP_CONFIGS.supportChatClosedType;
    return {open: threads.filter(thread => !isClosed(thread)), closed: threads.filter(isClosed)};
  }, [threads]);

  // Without focus `useAnswer` gets false in place of a loader.
  const {value, isLoading, ask: fetchChatThread} = useAnswer(useScreenFocus() && loadThreads, []);
  const updateUnreadCount = useCallback(
    (useremail: string) => updateRows(SuppportChatThreadModel, {where: {useremail}}, {unreadcount: 0}),
    [],
  );
  // `isKnown` tells an empty list that was loaded from one still waiting for its first answer.
  return {allThreads, isKnown: !!value, isLoading, fetchChatThread, updateUnreadCount};
}
