import {addToBookmark, deleteFromBookmark} from '@/state/operations/bookmarkOperations';

const operations = {addToBookmark, deleteFromBookmark};

/** Both tell whether the back end took the change; the list of bookmarks is then fetched again. */
export function useBookmark() {
  return operations;
}
