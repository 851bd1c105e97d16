import {useReaction} from './useReaction';

/** The user's reaction on a community post. On a meetup a plain like says that they will come. */
export const useCommunity = (communitypostid: number) => useReaction({type: 'community', postid: communitypostid});
