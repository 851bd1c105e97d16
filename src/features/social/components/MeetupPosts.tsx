/*
 * Shows a plan to meet, with its time, its place and the people who said they would come. The
 * extra row of the post gives time, place and kind, while the guests are the likes of the post.
 * Text and separator are built once and placed in either of two layouts: the expanded one with
 * title, author and captioned facts, or the short one for lists, which ends in the number of
 * comments. `Guests` serves both and holds the button that toggles the user's own like.
 */
import {useMemo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selAttendeesWithIds} from '@/state/appAttendees/appAttendeesSelectors';
import {likesOf} from '@/state/appNetworking/contentKinds';
import {useAppSelector} from '@/state/hooks';
import {ImageTrails} from '@/ui/people/ImageTrails';
import {initialsOfUser} from '@/ui/people/initials';
import {openHashtag} from '../openHashtag';
import {showLikeList} from '../showLikeList';
import {useCommunity} from '../useCommunity';
import {CommunityPostAuthor, type PostBodyProps} from './CommunityPostAuthor';
import {DetailsHint} from './DetailsHint';
import {PostDescText} from './PostDescText';
import {PostFact} from './PostFact';

/** Small plans that others can join. */
export function MeetupPosts({post, isExpanded}: PostBodyProps) {
  const {communitypostid: postid, title, description} = post;
  // Counts as 0 when missing, so that the foot of a list entry always has a number to show and to
  // choose the plural by.
  const totalcomment = post.totalcomment || 0;
  const {etype, text1: place, text2: time} = post.communitypost_extra_by_communitypostidfk ?? {};
  // A missing time becomes an empty string, so nothing is passed to the date formatting.
  const when = time ? Common.toLocalDateTime(time, 'lll') : '';
  const {kTimeText, kLocation, kComment, kComments} = LanguageText.dynamic;
  const separator = <View style={[CommonStyles.vwSeparator, BackgroundColor(SKColors.grey100)]} />;
  const text = (
    <PostDescText
      desc={description}
      parseMentions
      limitDesc={!isExpanded}
      onCustomActions={hashtag => openHashtag('community', postid, hashtag)}
      style={styles.text}
    />
  );

  // The short layout below leaves out the author and the place; a 'virtual' meetup is marked there
  // by a video icon.
  if (isExpanded) {
    return (
      <>
        <SKTextLabel text={title} shouldParse fontType="medium" fontSize={SKFontSize.size20} style={styles.headline} />
        <CommunityPostAuthor post={post} isExpanded />
        {text}
        <View style={styles.facts}>
          <PostFact icon={SKIconType.clock15} caption={kTimeText} value={when} />
          <PostFact icon={SKIconType.location} caption={kLocation} value={place} />
        </View>
        <Guests postid={postid} post={post} isExpanded />
        <View style={CommonStyles.marginBottom12}>{separator}</View>
      </>
    );
  }
  return (
    <>
      <SKTextLabel text={when} fontSize={SKFontSize.size12} color={SKColors.grey500} style={styles.when} />
      <View style={[CommonStyles.row, styles.title]}>
        {etype === 'virtual' && <SKIcon icon={SKIconType.video} size={SKFontSize.size16} color={SKColors.theme} />}
        <SKTextLabel text={title} shouldParse fontType="medium" style={CommonStyles.flexOne} />
      </View>
      {text}
      <Guests postid={postid} post={post} />
      {separator}
      <View style={[CommonStyles.row, styles.foot]}>
        <SKTextLabel
          text={`${totalcomment} ${Common.applyPlural(totalcomment, kComment, kComments)}`}
          fontSize={SKFontSize.size14}
          color={SKColors.grey500}
        />
        <DetailsHint />
      </View>
    </>
  );
}

/**
 * `postid` belongs to `post` and has to be its `communitypostid`: the button acts on the id, while
 * the faces and the count come from the post.
 */
type GuestsProps = Pick<PostBodyProps, 'post'> & {postid: number; isExpanded?: boolean};

/** Who comes, and the button to come along. A plain like stands for that. */
function Guests({postid, post, isExpanded = false}: GuestsProps) {
  // Any reaction of the user makes `likeIcon` truthy and turns the button into the green one for
  // those who are going.
  const {likeIcon, actionLike} = useCommunity(postid);
  const likes = likesOf('community', post);
  // The ids are kept for as long as `likes` is the same array. Mapping on every render would hand
  // the selector a new array each time, even with nothing changed.
  const ids = useMemo(() => likes.map(({likedby = 0}) => likedby), [likes]);
  const attendees = useAppSelector(state => selAttendeesWithIds(state, {ids}));
  // Takes the first five who may be shown, each as a picture or, without one, as initials with a
  // dot. The filter has to come before the cut, or hidden people would use up places. With 12
  // likes and 5 faces `remaining` is 7; with 2 likes, one of them hidden, it is 1 beside a single
  // face.
  const faces = attendees
    // Whoever hides from others is counted all the same.
    .filter(({isnetworking, isinvisible}) => isnetworking && !isinvisible)
    .slice(0, MOST_FACES)
    .map(person => person.profileurl || `${initialsOfUser(person)}.`);
  const {kYouGoing, kRSVPText} = LanguageText.dynamic;
  return (
    <View style={[styles.guests, !isExpanded && CommonStyles.row]}>
      {likes.length > 0 && (
        <ImageTrails
          data={faces}
          remaining={likes.length - faces.length}
          onPress={() => showLikeList({data: likes, hideIcon: true})}
          style={CommonStyles.alignSelfStart}
        />
      )}
      <SKButton
        text={likeIcon ? kYouGoing : kRSVPText}
        icon={SKIconType.blaze}
        fontSize={SKFontSize.size14}
        txtStyle={likeIcon && TextColor(SKColors.whiteNoChange)}
        iconStyle={likeIcon && TextColor(SKColors.whiteNoChange)}
        onPress={() => actionLike()}
        style={[isExpanded ? CommonStyles.marginTop8 : styles.compact, likeIcon && BackgroundColor(SKColors.green300)]}
      />
    </View>
  );
}

/**
 * Read only when `Guests` renders, by which time the whole module has been evaluated, so it can
 * stand below its use.
 */
const MOST_FACES = 5;

/**
 * In a list, guests and button share a row, where the automatic start margin of `compact` pushes
 * the button to the far end, even when there are no faces beside it.
 */
const styles = StyleSheet.create({
  headline: {marginHorizontal: SKMargin.m16, marginTop: SKMargin.m16, marginBottom: SKMargin.m12},
  text: {paddingTop: SKMargin.m4},
  facts: {padding: SKMargin.m16, gap: SKMargin.m12},
  when: {paddingHorizontal: SKMargin.m16, paddingTop: SKMargin.m12},
  title: {paddingHorizontal: SKMargin.m16, paddingTop: SKMargin.m4, gap: SKMargin.m8},
  guests: {paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m12},
  compact: {height: 36, paddingHorizontal: SKMargin.m16, marginStart: 'auto'},
  foot: {minHeight: 48, paddingHorizontal: SKMargin.m16},
});
