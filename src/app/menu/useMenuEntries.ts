import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {hasMenuScreen} from '@/ui/navigation/menuTarget';

/** A menu tab, or what stands for one. */
export type MenuEntry = {type: string; tabid?: number};

/** The entries of the side menu. The messages have a button of their own above the list. */
export function useMenuEntries() {
  const tabs = useAppSelector(selMenuTabs);
  const offered = tabs.filter(({type}) => hasMenuScreen(type));
  return {
    entries: offered.filter(({type}) => type !== 'message'),
    messages: offered.findLast(({type}) => type === 'message'),
  };
}
