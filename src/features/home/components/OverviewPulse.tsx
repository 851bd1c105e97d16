/*
 * Draws a horizontal strip of round tiles: first one for adding a story, if the user may, then one
 * for each group of posts. Access to the social menu decides whether posts are fetched and whether
 * the strip is drawn at all. Each Story takes its poster from the group's first post and its ring
 * colour from the group's last one, and a tap opens the player at the group's position.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type PulsePostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {addStory, openStory} from '@/features/social/addStory';
import {useStoryPoster} from '@/features/social/useStoryPoster';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selPuslePosts} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchPulse} from '@/state/appNetworking/appNetworkingThunks';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {useLateMedia} from '@/ui/media/lateMedia';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';

/** The stories of the event, and the way to one of the user's own. */
export function OverviewPulse() {
  const access = useAppSelector(state => selMenuUserAccess(state, {menu: 'social'}));
  const groups = useAppSelector(state => selPuslePosts(state));
  // Media handed over under the name 'story' goes on to openStory with its path and type. The hook
  // stands above the access check, so it is registered even when the strip isn't drawn.
  useLateMedia('story', ({path, mime}) => openStory(path, mime));
  // Passes false in place of the thunk while there is no access, because the hook itself can't be
  // called conditionally.
  useLoaded(!!access && fetchPulse);
  if (!access) return null;
  // add_social counts as allowed when it is null or missing; an explicit false hides the tile. The
  // key reads posts[0] without a check, so a group must hold at least one post.
  return (
    <HorizontalScrollView contentContainerStyle={styles.strip} style={CommonStyles.marginTop8}>
      {(access.add_social ?? true) && (
        <CustomButton onPress={() => void addStory()} style={[CommonStyles.alignCenter, styles.tile]}>
          <View style={[CommonStyles.flexCenter, styles.disc, BackgroundColor(SKColors.grey100)]}>
            <SKTextLabel text="+" fontSize={SKFontSize.size24} color={SKColors.theme} />
          </View>
          <SKTextLabel
            text={LanguageText.dynamic.kAddToPulse}
            fontSize={SKFontSize.size10}
            textAlign="center"
            numberOfLines={2}
          />
        </CustomButton>
      )}
      {groups.map((posts, index) => (
        <Story key={posts[0].socialfeedid} posts={posts} index={index} />
      ))}
    </HorizontalScrollView>
  );
}

/** Whose stories they are. */
function Story({posts, index}: {posts: PulsePostRecord[]; index: number}) {
  const {appuserid, name, image} = useStoryPoster(posts[0]);
  // The last post stands for the whole group; 0 is used if there is none.
  const last = posts.at(-1)?.socialfeedid ?? 0;
  // With posts 11, 12 and 15, having 11 and 12 in seenPulses still leaves the ring in the theme
  // colour. It turns grey once 15 is in the list, and a later post added to the end brings the
  // colour back.
  const isSeen = useAppSelector(state => state.appSettings.seenPulses.includes(last));
  return (
    <CustomButton
      onPress={() => NavigationUtil.navigate('Common', {screen: 'PulsePlayer', params: {index}})}
      style={[CommonStyles.alignCenter, styles.tile]}
    >
      <View
        style={[
          CommonStyles.flexCenter,
          styles.disc,
          styles.ring,
          BorderColor(isSeen ? SKColors.grey200 : SKColors.theme),
        ]}
      >
        <ProfileImage appuserid={appuserid} uri={image} fallbackName={name} size={52} radius={26} hideFrame disabled />
      </View>
      <ProfileName
        appuserid={appuserid}
        name={name}
        disabled
        fontType="regular"
        fontSize={SKFontSize.size10}
        textAlign="center"
        numberOfLines={2}
      />
    </CustomButton>
  );
}

/**
 * The ring's border of 2 lies inside the disc's 60, which leaves 56 for a picture of 52: a gap of
 * 2 all round. A change to one of these sizes needs the others checked, along with the size and
 * radius given to ProfileImage.
 */
const styles = StyleSheet.create({
  strip: {gap: SKMargin.m8, paddingHorizontal: SKMargin.m12},
  // Names of one and of two lines leave the strip as high as it is.
  tile: {width: 72, minHeight: 92, gap: SKMargin.m4},
  disc: {width: 60, height: 60, borderRadius: 30},
  ring: {borderWidth: 2},
});
