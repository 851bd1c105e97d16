/*
 * Lays the poster's picture, name, category and the story's age over a shaded area, with the text
 * below them. The poster comes from useStoryPoster, and the resulting appuserid then leads to the
 * attendee whose categories give the tag. The containers are box-none and the gradient takes no
 * touches, so what lies beneath can still be touched between the controls.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {type PulsePostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {TagItem} from '@/ui/pickers/TagItem';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {withNames} from '../mentionsIn';
import {useStoryPoster} from '../useStoryPoster';

/** Who posted a story, and its text, over the lower part of its picture. Between them touches go to the picture. */
export function PulseOperations({post}: {post: PulsePostRecord}) {
  const {appuserid, name, image} = useStoryPoster(post);
  // Stays undefined when the attendee isn't in the store, so the category selector has to cope
  // with missing cats.
  const cats = useAppSelector(state => selAttendeeById(appuserid)(state)?.usercategory);
  // Just the first category is used. An empty list leaves it undefined, and the tag is then left
  // out.
  const [category] = useAppSelector(state => selUserCategoriesAsInterest(state, {cats}));
  // The names are filled in within the selector, so the text follows the state they are taken
  // from. A missing description goes in as an empty string, and text without content draws no
  // label.
  const text = useAppSelector(state => withNames(post.description ?? '', state));
  // Gives black at the wanted opacity. The gradient runs from 0 at the top to 0.5 at the bottom,
  // which keeps the white text readable on a bright picture.
  const shade = (opacity: number) => colorWithOpacity(SKColors.blackNoChange, opacity);

  return (
    <View pointerEvents="box-none" style={[CommonStyles.absoluteBottom, styles.overlay]}>
      <LinearGradient pointerEvents="none" colors={[shade(0), shade(0.5)]} style={StyleSheet.absoluteFill} />
      <View pointerEvents="box-none" style={[CommonStyles.row, styles.author]}>
        <ProfileImage appuserid={appuserid} uri={image} disabled={!appuserid} size={36} radius={18} />
        <View pointerEvents="box-none" style={styles.name}>
          <ProfileName appuserid={appuserid} name={name} numberOfLines={1} color={SKColors.whiteNoChange} />
          <SKTextLabel
            text={Common.toLocalDateTime(post.createdon, 'ago')}
            fontSize={SKFontSize.size10}
            color={SKColors.whiteNoChange}
          />
        </View>
        {category && !!appuserid && (
          <TagItem
            item={category}
            selected
            fontSize={8}
            color={SKColors.whiteNoChange}
            style={[styles.tag, BorderColor(SKColors.whiteNoChange, 0.6)]}
          />
        )}
      </View>
      {Common.isHavingContent(text) && (
        <SKTextViewMore
          text={text}
          fontSize={SKFontSize.size14}
          color={SKColors.whiteNoChange}
          numberOfLines={4}
          allowToggle
          disabled
        />
      )}
    </View>
  );
}

/**
 * The overlay is at least 200 high even with little text, so the shade has room to fade, and
 * flex-end keeps the content at the bottom.
 */
const styles = StyleSheet.create({
  overlay: {minHeight: 200, justifyContent: 'flex-end', padding: SKMargin.m16, paddingEnd: 60},
  author: {gap: SKMargin.m8, marginBottom: SKMargin.m8},
  name: {flexShrink: 1},
  tag: {marginEnd: 0, backgroundColor: 'transparent'},
});
