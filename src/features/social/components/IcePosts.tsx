/*
 * Draws a post made of an author line, an introduction and a coloured box that holds a question
 * with its answer. The texts are spread over the post: title is the introduction, description the
 * answer, and the extra record brings the question and its colour. isExpanded decides whether the
 * introduction is cut short; the answer is shown in full either way.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {CommunityPostAuthor, type PostBodyProps} from './CommunityPostAuthor';
import {PostDescText} from './PostDescText';

/** Somebody's introduction, with their answer to one of the community's questions. */
export function IcePosts({post, isExpanded}: PostBodyProps) {
  const {title, description, communitypost_extra_by_communitypostidfk: question} = post;
  // An empty or missing colour becomes undefined, which leaves the style unset instead of passing
  // on a value that is no colour.
  const color = question?.text2 || undefined;
  // One colour serves the border and the question's background. The box hides its overflow so that
  // this background follows the rounded corners.
  return (
    <>
      <CommunityPostAuthor post={post} isExpanded={isExpanded} hideEdited />
      <PostDescText desc={title} limitDesc={!isExpanded} />
      <View style={[CommonStyles.hideOverflow, CommonStyles.borderWidth1, styles.box, {borderColor: color}]}>
        <View style={[CommonStyles.row, styles.question, {backgroundColor: color}]}>
          <SKIcon icon={SKIconType.questionCircle} size={SKFontSize.size18} color={SKColors.whiteNoChange} />
          <SKTextLabel
            text={question?.text1}
            shouldParse
            fontType="medium"
            color={SKColors.whiteNoChange}
            style={CommonStyles.flexOne}
          />
        </View>
        <SKTextLabel text={description} shouldParse style={styles.answer} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  box: {borderRadius: 10, marginTop: SKMargin.m12, marginBottom: SKMargin.m16, marginHorizontal: SKMargin.m16},
  question: {paddingHorizontal: SKMargin.m12, paddingVertical: SKMargin.m8, gap: SKMargin.m8},
  answer: {margin: SKMargin.m12},
});
