/*
 * Takes the user from a challenge to the place where it is done. Types with a screen of their own
 * are handled first, then those for the scanner, and the remaining ones are mapped to a kind of
 * menu tab that is looked up in the store. It is a plain function, so the caller passes in the
 * navigation function that it has from a hook.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type GamificationChallengeRecord, type GamificationChallengeType} from '@/core/records/contentRecords';
import {later} from '@/core/stay';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {store} from '@/state/store';
import {type useSelectedScreen} from '@/ui/navigation/useSelectedScreen';

/** The kind of menu tab on which a challenge is done. */
const MENUS: Partial<Record<GamificationChallengeType, string>> = {
  ratesession: 'schedule',
  liveqaask: 'schedule',
  liveqalike: 'schedule',
  attendsession: 'schedule',
  speakers: 'speaker',
  sponsor: 'sponsor',
  sponsors: 'sponsor',
  exhibitor: 'exhibitor',
  exhibitorconnect: 'exhibitor',
  exhibitors: 'exhibitor',
  exhibitorsdeal: 'exhibitor',
  sendmessage: 'message',
  makeconnection: 'message',
  community: 'community',
  communitygetcomment: 'community',
  communitycomment: 'community',
  communitylike: 'community',
  conversationer: 'community',
  communitygetlike: 'community',
  social: 'social',
  socialphotopost: 'social',
  socialaddpoll: 'social',
  socialcomment: 'social',
  socialvote: 'social',
  sociallike: 'social',
  bookmarkitem: 'home',
  survey: 'survey',
  news: 'news',
  gallerypost: 'gallery',
  gallerycontest: 'gallery',
};

/**
 * All of these open the same scanner, which isn't told the type.
 */
const SCANS = new Set(['qr', 'scansessionqr', 'scanexhibitorqr', 'scansponsorqr', 'scanspeakerqr', 'scanuserqr']);

/** The gallery has to be on screen before it can take a photo. */
const PHOTO_AFTER = 1000;

type NavigateToMenuItem = ReturnType<typeof useSelectedScreen>['navigateToMenuItem'];

/** Leads to where a challenge is done. */
export function openChallenge(challenge: GamificationChallengeRecord, navigateToMenuItem: NavigateToMenuItem): void {
  const {challengetype: type, apptabid, result} = challenge;
  if (type === 'completeprofile') return NavigationUtil.navigate('EditProfile');
  if (type === 'globalsearch') return NavigationUtil.navigate('GlobalSearch');
  if (type === 'quest') return NavigationUtil.navigate('GamificationQuest', {quest: challenge});
  if (SCANS.has(type)) return NavigationUtil.navigate('Scanner', {openScan: true});

  const menu = MENUS[type];
  // A type without an entry in MENUS leads nowhere, and no message is shown.
  if (!menu) return undefined;
  // With gallery tabs 4 and 9, a challenge for tab 9 opens 9; one whose tab isn't among them opens
  // 4, the first.
  const ofKind = selMenuTabs(store.getState()).filter(tab => tab.type === menu);
  // A photo counts only in the gallery whose contest it is.
  const tab = ofKind.find(({tabid}) => tabid === apptabid) ?? ofKind[0];
  // Home is reached even without a tab in the menu; for other kinds a missing tab means that the
  // user has no access.
  if (!tab && menu !== 'home') return SKToastMsg.showToast({title: LanguageText.dynamic.kAccessDeniedDesc});
  navigateToMenuItem(menu, tab?.tabid, undefined, false, {pop: true});
  // Adding a photo is started only for a gallery challenge that has no result yet.
  if (menu === 'gallery' && !result) later(PHOTO_AFTER, () => Events.trigger(EventNames.AddToGallery, undefined));
  return undefined;
}
