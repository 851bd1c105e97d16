/*
 * Checks selMayPost against communities of several types, each asked twice: for an attendee and
 * for an administrator. Each case fills the store with a tab, the user's rights and the user, and
 * then hands the resulting state to the selector.
 */
import {type CommunityRecord} from '@/core/records/socialRecords';
import {preparePlatform} from '@/platform/prepare';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateUserInitInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {selMayPost} from './mayPost';

beforeAll(preparePlatform);

const questions = {questionaire: '[{"text": "Why?", "color": "#000"}]'};

// The two booleans are the answers for the attendee and the administrator. For jobs they differ:
// the right is false, but an administrator passes before rights are looked at.
it.each<[string, Partial<CommunityRecord>, boolean, boolean]>([
  ['plain, open', {type: 'post', enableuserposting: 1}, true, true],
  ['plain, closed', {type: 'post', enableuserposting: 0}, false, true],
  ['of meet-ups, by right', {type: 'meetup', enableuserposting: 0}, true, true],
  ['of jobs, without the right', {type: 'job', enableuserposting: 0}, false, true],
  ['of questions, not answered', {type: 'ice', userpost_count: 0, ...questions}, true, true],
  ['of questions, answered', {type: 'ice', userpost_count: 1, enableuserposting: 1, ...questions}, false, false],
  ['of questions that can’t be read', {type: 'ice', userpost_count: 0, questionaire: '{'}, false, false],
])('says who may write in a community %s', (_case, community, attendee, admin) => {
  // The tab and the rights share the id 208, and the tab has the type of the menu that selMayPost
  // asks for.
  store.dispatch(updateEventInitInfo({tabs: [{tabid: 208, name: 'Crews', type: 'community', taborder: 8}]}));
  const user_access = {208: {createmeetups_community: true, createjobpost_community: false}};
  const answers = [false, true].map(isadmin => {
    store.dispatch(updateUserInitInfo({user_access, user_info: {appuserid: 1, isadmin}}));
    const state = store.getState();
    // The login flag is set on a copy, so the store keeps its own.
    const signedIn = {...state, appUser: {...state.appUser, isLoggedIn: true}};
    return selMayPost(signedIn, community as CommunityRecord);
  });
  expect(answers).toEqual([attendee, admin]);
});
