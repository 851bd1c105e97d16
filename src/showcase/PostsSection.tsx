/*
 * Puts the social components on cards and feeds them with sample posts. The reaction buttons,
 * apart from the icons they show, share one handler and one state, and the emoji picker reports to
 * that handler too. The posts are given by id alone, so each component has to find its own
 * content.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {showEmojiPicker} from '@/features/social/components/EmojiPicker';
import {PostCommentBox} from '@/features/social/components/PostCommentBox';
import {PostLikeButton} from '@/features/social/components/PostLikeButton';
import {SocialPost} from '@/features/social/components/SocialPost';
import {nextReaction} from '@/features/social/react';
import {showLikeList} from '@/features/social/showLikeList';
import {samplePostIds, samplePosts} from './samplePosts';
import {ShowcaseCard} from './ShowcaseCard';

/** The pieces of posts and comments. What they send goes nowhere here. */
export function PostsSection() {
  // Undefined until something is chosen. Only the first button shows it; the other two keep fixed
  // icons but change it when pressed.
  const [icon, setIcon] = useState<string>();
  // The outcome depends on the present reaction as well as on the chosen one, so nextReaction gets
  // both.
  const choose = (chosen: string) => setIcon(nextReaction(icon, chosen));
  return (
    <>
      <ShowcaseCard title="Reactions">
        <View style={CommonStyles.row}>
          <PostLikeButton icon={icon} actionLike={choose} />
          <PostLikeButton icon="-" actionLike={choose} />
          <PostLikeButton icon="🔥" actionLike={choose} />
        </View>
        <SKButton text="Who reacted" onPress={() => showLikeList({data: likes})} />
        <SKButton type="secondary" text="All emojis" onPress={() => showEmojiPicker(choose)} />
      </ShowcaseCard>
      <ShowcaseCard title="Comment box">
        <PostCommentBox type="social" id={1} />
      </ShowcaseCard>
      <ShowcaseCard title="Posts">
        <View style={[styles.posts, BackgroundColor(SKColors.grey50)]}>
          {samplePostIds.map(id => (
            <SocialPost key={id} id={id} />
          ))}
        </View>
      </ShowcaseCard>
    </>
  );
}

/**
 * Samples are keyed by post id, not by position, so this is post 1 with its four reactions. The
 * field is optional in the record, hence the empty list.
 */
const likes = samplePosts[1].socialfeedlikes_by_socialfeedid ?? [];

const styles = StyleSheet.create({posts: {marginHorizontal: -SKMargin.m16}});
