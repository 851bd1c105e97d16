/*
 * Joins the photos of one gallery tab with its contest and with the user's right to upload. While
 * the screen has focus, the AddToGallery event starts an upload, which leads to the sign-in, the
 * contest rules or the AddGallery screen. Refreshing loads the photos and, during a contest, the
 * challenges too.
 */
import {useEffect, useEffectEvent} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selGalleryPosts} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchGallery} from '@/state/appNetworking/appNetworkingThunks';
import {selGalleryContestChallenge} from '@/state/appOther/appOtherSelectors';
import {fetchGamificationChallenges} from '@/state/appOther/appOtherThunks';
import {selIsAdmin, selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {isContestOver} from './galleryContest';

/** The photos of a gallery tab, and its contest for those who can take part in it. */
export function useGalleryTab(apptabid: number) {
  const dispatch = useAppDispatch();
  const {navigate} = useRootNavigation();
  const isFocused = useScreenFocus();
  const posts = useAppSelector(state => selGalleryPosts(state, {apptabid}));
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  // Admins may upload to any tab, others need add_gallery for this one.
  const mayUpload = useAppSelector(
    state => !!selIsAdmin(state) || !!selMenuUserAccess(state, {menu: 'gallery', apptabid})?.add_gallery,
  );
  const challenge = useAppSelector(state => selGalleryContestChallenge(state, {apptabid}));
  const contest = mayUpload ? challenge : undefined;
  const isOver = isContestOver(contest);

  const showRules = () => navigate('GalleryContestRules', {rule: contest?.challenge_rule ?? ''});
  // The order matters: sign-in comes first, then the right to upload, then the rules. During a
  // contest a plain request shows the rules, and one with skip set goes straight to AddGallery. As
  // an effect event it sees current values without a new subscription.
  const upload = useEffectEvent((skipsRules = false) => {
    if (!isLoggedIn) return Events.trigger(EventNames.OpenSignIn);
    if (!mayUpload) return undefined;
    if (contest && !isOver && !skipsRules) return showRules();
    return navigate('AddGallery', {apptabid});
  });
  // Other gallery tabs stay open below; only the one that shows takes the photo.
  useEffect(() => {
    if (!isFocused) return undefined;
    return Events.subscribe(EventNames.AddToGallery, 'Gallery', request => upload(request?.skip));
  }, [isFocused]);

  // Judged by challenge and not by contest, as contest is undefined for those who may not upload.
  const isRunning = !!challenge && !isContestOver(challenge);
  const refresh = () => {
    void dispatch(fetchGallery({apptabid}));
    // It can have been decided meanwhile.
    if (isRunning) void dispatch(fetchGamificationChallenges());
  };

  return {posts, mayUpload, contest, isOver, showRules, refresh};
}
