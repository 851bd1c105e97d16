import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';

/** A menu tab, or what stands for one. */
export type MenuEntry = {type: string; tabid?: number};

/** The entries of the side menu. The messages have a button of their own above the list. */
export function useMenuEntries() {
  const tabs = useAppSelector(selMenuTabs);
  return {
    entries: tabs.filter(({type}) => type !== 'message'),
    messages: tabs.findLast(({type}) => type === 'message'),
  };
}
