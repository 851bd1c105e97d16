/*
 * Measures how smoothly long content moves, as the mean time between frames over two seconds. Each
 * comparison fills the store, then opens an overlay with the app's own rows or with plain texts of
 * about the same height. scrollThrough and travel wait for calm, and move drives the overlay frame
 * by frame, closes it and waits again. Only one overlay may be open at a time, since the list and
 * the plan are looked up in the document by their dialog role.
 */
import {type ReactElement} from 'react';
import {Text, useWindowDimensions, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {BackgroundColor} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SocialPost} from '@/features/social/components/SocialPost';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updatePosts} from '@/state/appNetworking/appNetworkingSlice';
import {store} from '@/state/store';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {showAttendeeList} from '@/ui/people/showAttendeeList';
import {type Comparison} from './Comparison';
import {movePlan, showPlan} from './floorPlan';
import {nextFrame, settle} from './moments';

/**
 * In milliseconds. At three points each, a list travels about 6000 points: some 68 rows of
 * attendees or ten posts.
 */
const DURATION = 2000;
/** Points in a millisecond: a quick fling. */
const SPEED = 3;
/** That of most rows of the sheet, and of most posts. */
const ROW_HEIGHT = 88;
const POST_HEIGHT = 560;
const POSTS = 500;
/**
 * Posts get three, two or one of these in turn, by where the slice begins.
 */
const REMARKS = ['Lovely!', 'See you there.', 'Where is that?'];

/**
 * An id that the store doesn't know gives a text with "undefined" in it instead of an error.
 */
function textOf(id: number): string {
  const {username, jobtitle, institution} = selAttendeeById(id)(store.getState()) ?? {};
  return `${username}\n${jobtitle} at ${institution}`;
}

/** As busy as those of a lively event: pictures, reactions, comments. */
const posts = Array.from({length: POSTS}, (_none, place) => ({
  socialfeedid: place + 1,
  type: 'social',
  postedbyid: (place % 90) + 1,
  description: `Post ${place} with <&#;${(place % 50) + 1};#&> #rope #harbour`,
  createdon: '2030-05-13 08:00:00',
  updatedon: '2030-05-13 08:00:00',
  ...Object.fromEntries(
    Array.from({length: (place % 4) + 1}, (_other, picture) => [
      `attachement${picture + 1}`,
      `morvella/2417/social/${place}-${picture}.png`,
    ]),
  ),
  socialfeedlikes_by_socialfeedid: ['-', '👏', '🔥'].map((icon, like) => ({likedbyid: like + 2, icon})),
  socialfeedcomments_by_socialfeedid: REMARKS.slice(place % 3).map((comments, comment) => ({
    socialfeedcommentid: place * 3 + comment + 1,
    commentbyid: comment + 5,
    comments,
    createdon: '2030-05-13 08:00:00',
  })),
}));
/**
 * These run from 1 to 500 in the order of the posts, so post 1 is at index 0; the plain rows rely
 * on this.
 */
const postIds = posts.map(({socialfeedid}) => socialfeedid);

type SheetProps = {data: number[]; renderItem: (row: {item: number}) => ReactElement};

function Sheet({data, renderItem}: SheetProps) {
  // A fixed height makes the list scroll within itself, which is what longList searches for.
  const {height} = useWindowDimensions();
  return (
    <View style={[{height: height - 400}, BackgroundColor()]}>
      <RecyclingList data={data} keyExtractor={String} renderItem={renderItem} />
    </View>
  );
}

const showSheet = (props: SheetProps) => ScreenOverlayManager.showCustomComponent(Sheet, props);

/**
 * Finds the list by its shape: its content is over a hundred times as high as its window. At 600
 * points that takes 682 rows of 88. Elements without height are left out, as any content would
 * exceed a hundred times zero.
 */
function longList(): Element {
  const found = [...document.querySelectorAll('[role=dialog] *')].find(
    ({scrollHeight, clientHeight}) => scrollHeight > 100 * clientHeight && clientHeight > 0,
  );
  if (!found) throw new Error('The sheet shows no long list');
  return found;
}

/** Moves what an overlay shows, and gives the mean time between two frames, late ones included. */
async function move(modalId: string, step: (time: number, passed: number) => void): Promise<number> {
  const start = await nextFrame();
  let last = start;
  let drawn = 0;
  while (last - start < DURATION) {
    const now = await nextFrame();
    // The step learns the time since the start and since the last frame. Scrolling uses the
    // second, so a frame of 16 ms moves 48 points and a late one of 50 ms moves 150, and slow
    // frames don't shorten the way.
    step(now - start, now - last);
    last = now;
    drawn++;
  }
  // Closed before the wait, so that the next run doesn't find this dialog first.
  ScreenOverlayManager.close(modalId);
  await settle();
  // 120 frames in 2004 ms give 16.7.
  return (last - start) / drawn;
}

async function scrollThrough(modalId: string): Promise<number> {
  await settle();
  const list = longList();
  return move(modalId, (_time, passed) => (list.scrollTop += passed * SPEED));
}

async function travel(modalId: string): Promise<number> {
  await settle();
  return move(modalId, movePlan);
}

/**
 * Loads the attendees through the app's own request and returns their ids, which are read only
 * after the request has ended.
 */
async function storePeople(): Promise<number[]> {
  NetworkAPI.userAccess.sessionToken = 'bench';
  store.dispatch(updateEventInitInfo({usercategories: [{id: 301, groupname: 'Visitor'}]}));
  await store.dispatch(fetchAttendeesList({force: true}));
  return store.getState().appAttendees.ids;
}

/** The sheet of attendees beside the same rows as plain texts. */
export async function scrollPeople(): Promise<Comparison> {
  const data = await storePeople();
  const renderItem: SheetProps['renderItem'] = ({item}) => <Text style={{height: ROW_HEIGHT}}>{textOf(item)}</Text>;
  return {
    app: () => scrollThrough(showAttendeeList({data})),
    floor: () => scrollThrough(showSheet({data, renderItem})),
  };
}

/** Posts beside plain texts of their height. */
export async function scrollPosts(): Promise<Comparison> {
  // Posts name their authors, likers and commenters by id, so the people are stored first.
  await storePeople();
  store.dispatch(updatePosts({type: 'social', rows: posts}));
  const renderItem: SheetProps['renderItem'] = ({item}) => (
    <Text style={{height: POST_HEIGHT}}>{posts[item - 1].description}</Text>
  );
  return {
    app: () => scrollThrough(showSheet({data: postIds, renderItem: ({item}) => <SocialPost id={item} />})),
    floor: () => scrollThrough(showSheet({data: postIds, renderItem})),
  };
}

/** The floor plan beside its picture alone. */
export const scrollPlan = (): Comparison => ({app: () => travel(showPlan(true)), floor: () => travel(showPlan(false))});
