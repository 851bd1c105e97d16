import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {useAppSelector} from '@/state/hooks';
import {searchPushTargets, type TargetRow, type TargetSection} from '@/state/operations/organiserOperations';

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
  const [redirectContent, setContent] = useState<TargetSection[]>([]);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const newest = useRef(0);
  useEffect(() => () => clearTimeout(timer.current), []);

  const targetGroups = useMemo<TargetGroup[]>(
    () => [{id: 0, groupname: 'All confirmed', count}, ...categories],
    [categories, count],
  );
  const searchContentForPushInternalLink = useCallback((text: string, isImmediate = false) => {
    const searchkey = text.trim();
    const run = ++newest.current;
    const search = async () => {
      if (!searchkey && !isImmediate) return setContent([]);
      const found = await searchPushTargets(searchkey);
      return found && run === newest.current ? setContent(found) : undefined;
    };
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void search(), isImmediate ? 0 : APP_CONFIGS.keystrokeTimeout);
  }, []);
  return {targetGroups, redirectContent, displayTextBySection, searchContentForPushInternalLink};
}
