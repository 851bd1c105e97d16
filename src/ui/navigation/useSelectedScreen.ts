/*
 * Turns a menu type, a tab id or an advertisement into a navigation. A menu entry passes the
 * sign-in check first, then the types with a screen over the menu, and only then the lookup among
 * the user's tabs; what is found there opens inside `Home` after a delay and becomes the selected
 * menu. An advertisement goes to its link, to its related item, or back through the menu path.
 * State is read from the store at the time of each call, so a component using the hook isn't drawn
 * again when tabs or sign-in change.
 */
import {useMemo} from 'react';
import {useStore} from 'react-redux';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS, LOGIN_MANDATORY_ROUTES} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type NavigateOptions} from '@/core/navigation/navigationRef';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type RootScreens} from '@/core/navigation/routes';
import {type AdRecord} from '@/core/records/eventRecords';
import {duringStay, later} from '@/core/stay';
import {findRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {selSessionById, selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {setSelectedMenu} from '@/state/appTemp/appTempSlice';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {type RootState} from '@/state/store';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {isOverMenu, menuScreenOf, screensOverMenu} from './menuTarget';
import {enterSession} from './sessionOpener';
import {useRootNavigation} from './useRootNavigation';

/** The side menu slides shut meanwhile. */
const MOVE_DELAY = 300;

/** Says where an advertisement leads, to those who can't see its picture. */
function adLabel({externallink, internalscreen, relatedid: id}: AdRecord, state: RootState): string {
  // The checks follow the order in which a click decides: an external link wins over a related
  // item. From a link the part between "://" and the next slash is taken, and without a scheme
  // there is no match and so no name.
  const target = () => {
    if (externallink) return /^\w+:\/\/([^/]+)/.exec(externallink)?.[1];
    if (internalscreen === 'exhibitor') return findRow(ExhibitorModel, id)?.name;
    if (internalscreen === 'sponsor') return findRow(SponsorModel, id)?.name;
    if (internalscreen === 'schedule') return selSessionById(state, {id})?.title;
    // Whatever is not named above is looked up as a speaker, and an id that isn't found gives no
    // name.
    const speaker = selSpeakerById(state, {id});
    return speaker && fullNameOf(speaker);
  };
  // An empty name is dropped before joining, so the label is then just the word for opening,
  // without a trailing space.
  return [LanguageText.dynamic.kOpen, Common.parseCurrentLanguageContent(target())].filter(Boolean).join(' ');
}

/** The one way into menu entries, from whatever offers them, and to what an advertisement leads to. */
export function useSelectedScreen() {
  const {navigate} = useRootNavigation();
  const {logEvent} = useAppAnalytics();
  const store = useStore<RootState>();

  return useMemo(() => {
    /** For "communitycategory" the id is the community's. With `flip` the page turns over to the new screen. */
    function navigateToMenuItem(
      type: string,
      tabid = 0,
      params?: object,
      flip = false,
      navOptions?: NavigateOptions,
    ): void {
      const state = store.getState();
      // Stands before every lookup: a guest gets the sign-in request and nothing else, and the
      // selected menu stays as it was.
      if (!selIsLoggedIn(state) && LOGIN_MANDATORY_ROUTES.includes(type)) return Events.trigger(EventNames.OpenSignIn);
      if (type === 'communitycategory') return navigate('CommunityDetails', {id: tabid});
      // Like the community above, these screens return early, so neither the selected menu nor
      // `fetchOnFocus` changes.
      if (isOverMenu(type)) return navigate(screensOverMenu[type], undefined);

      // An id decides alone, without a look at the type; 0 takes the first tab of the type. With
      // webview tabs 11 and 12, ('webview') finds 11 and ('webview', 12) finds 12, while an
      // unknown id such as 99 finds none and ends the call below.
      const tab = selMenuTabs(state).find(entry => (tabid ? entry.tabid === tabid : entry.type === type));
      if (!tab && type !== 'home') return;

      // The caller's `params` are spread last and so win over the tab's title and id. For 'home'
      // they are not passed on.
      const target =
        tab && type !== 'home'
          ? {
              screen: menuScreenOf(tab, selMenuTabs(state)),
              params: {navId: `${tab.tabid}`, title: tab.name, ...params},
            }
          : {screen: 'Overview'};
      if (flip) Events.trigger(EventNames.DoFlipAnimation);
      const move = () => {
        NavigationUtil.closeMenu();
        navigate('Home', target as RootScreens['Home'], navOptions);
      };
      later(flip ? 0 : MOVE_DELAY, move);
      EVENT_CONSTANTS.fetchOnFocus = true;
      // Stores the type that was asked for, with 0 as the id when 'home' has no tab.
      afterInteractions(duringStay(() => store.dispatch(setSelectedMenu({tabid: tab?.tabid ?? 0, type}))));
    }

    function navigateForAdvertisment(ad: AdRecord): void {
      const {advtid, screen, externallink, relatedid, internalscreen} = ad;
      logEvent({type: 'ad_click', id: advtid, screen});
      if (Common.isHavingContent(externallink)) return void NavigationUtil.openURL(externallink);
      // Without a related item the screen name is taken as a menu type, and goes through the same
      // sign-in check and tab lookup.
      if (!relatedid) return navigateToMenuItem(internalscreen ?? '');

      if (internalscreen === 'exhibitor') navigate('ExhibitorDetails', {id: relatedid});
      if (internalscreen === 'sponsor') navigate('SponsorDetails', {id: relatedid});
      if (internalscreen === 'schedule') enterSession(relatedid);
      if (internalscreen === 'speaker') {
        // This screen takes the whole record instead of an id, so a speaker who isn't in the store
        // opens nothing.
        const speakerDetails = selSpeakerById(store.getState(), {id: relatedid});
        if (speakerDetails) navigate('SingleSpeaker', {speakerDetails});
      }
    }

    return {navigateToMenuItem, navigateForAdvertisment, labelOf: (ad: AdRecord) => adLabel(ad, store.getState())};
  }, [navigate, logEvent, store]);
}
