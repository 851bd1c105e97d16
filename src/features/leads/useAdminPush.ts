import {useMemo, useState} from 'react';

import {none} from '@/core/common/none';
import {useAnswer} from '@/core/http/useAnswer';
import {useLastKnown} from '@/core/http/useLastKnown';
import {useAppSelector} from '@/state/hooks';
import {searchPushTargets, type TargetRow} from '@/state/operations/organiserOperations';

/** Somebody to whom a push can go; the app's own group of everybody has the id 0. */
export type TargetGroup = {id: number; groupname: string; count?: number};

/** The columns that hold a target's id and its name. */
const COLUMNS: Record<string, [id: string, ...name: string[]]> = {
  community: ['communitycategoryid', 'categoryname'],
  exhibitor: ['exhibitorid', 'name'],
  news: ['newsid', 'newstitle'],
  poll: ['pollid', 'question'],
  session: ['sessionid', 'title'],
  speaker: ['speakerid', 'firstname', 'lastname'],
  sponsor: ['sponsorid', 'name'],
  survey: ['formid', 'formname'],
};

/** The name of a target, or with `asValue` what the push names it by. */
export function displayTextBySection(kind: string, row: TargetRow, asValue = false): string | number {
  const columns = Object.hasOwn(COLUMNS, kind) ? COLUMNS[kind] : undefined;
  if (!columns) return asValue ? 0 : '';
  const [id, ...name] = columns;
  return asValue ? (row[id] ?? 0) : name.map(column => row[column] ?? '').join(' ');
}

/** To whom organisers can send a push, and where it can lead. */
export function useAdminPush() {
  const count = useAppSelector(state => state.appAttendees.ids.length);
  const categories = useAppSelector(state => state.appEvent.userCategories);
  const [text, searchContentForPushInternalLink] = useState('');
  const searchkey = text.trim();
  const {value, hasFailed, ask} = useAnswer(!!searchkey && searchPushTargets, [searchkey]);
  const redirectContent = useLastKnown(searchkey && !hasFailed ? value : none) ?? none;

  const targetGroups = useMemo<TargetGroup[]>(
    () => [{id: 0, groupname: 'All confirmed', count}, ...categories],
    [categories, count],
  );
  return {
    targetGroups,
    redirectContent,
    displayTextBySection,
    searchContentForPushInternalLink,
    hasFailed,
    searchAgain: () => void ask(),
  };
}
