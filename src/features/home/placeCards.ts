import {type DashboardRecord, type DrawCard, ownCards, sections} from './cards';

/** The cards that the event's layout puts on the dashboard of this user. A layout may name a card twice. */
export function placeCards(dashboard: DashboardRecord): {key: string; draw: DrawCard}[] {
  const {settings, tabs, openTab} = dashboard;
  const placeOne = (key: string) => {
    if (Object.hasOwn(ownCards, key)) return ownCards[key](dashboard);
    const tab = Object.hasOwn(sections, key) && tabs.find(({type}) => type === key);
    return tab && sections[key]({title: tab.name, actionViewAll: () => openTab(tab)}, tab);
  };
  return (settings?.overview_settings.layout ?? []).flatMap((key, position) => {
    const draw = placeOne(key);
    return draw ? {key: `${key} ${position}`, draw} : [];
  });
}
