/*
 * Draws a survey as one large button: logo, name and description above, and a foot with an open or
 * closed label, the end date and an icon for the user's own progress. All of it comes from the
 * survey record except whether it is closed, which the caller decides. A tap hands the record back
 * to the caller, and nothing is kept here.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type SurveyRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';

/**
 * The card doesn't compare the end date with the clock: isClosed alone sets the label, its colours
 * and whether a tap works. Since onPress gets the record, one handler can serve many cards.
 */
type SurveyCardProps = {survey: SurveyRecord; isClosed: boolean; onPress: (survey: SurveyRecord) => void};

/** A survey in the list, with how long it is open and whether the user has taken it. */
export const SurveyCard = memo(function SurveyCard({survey, isClosed, onPress}: SurveyCardProps) {
  // Logo and description are optional, and each is left out with its space when it is empty.
  const {formname, formlogo, description, settingsjson} = survey;
  // Settings can be missing, and so can the end date in them; the foot then shows neither the
  // divider nor a date.
  const enddate = settingsjson?.enddate;
  const {kReadMore, kClosed, kOpen, kUntil} = LanguageText.dynamic;

  // A closed survey is disabled as a whole, so it can't be opened even by someone who could
  // otherwise edit the answers. The empty flexible view in the foot pushes the icon to the far
  // end, and a closed survey has no icon there.
  return (
    <CustomButton
      disabled={isClosed}
      onPress={() => onPress(survey)}
      style={[
        CommonStyles.narrow,
        CommonStyles.borderRadiusStandard,
        CommonStyles.shadow,
        CommonStyles.marginBottom12,
        BackgroundColor(),
      ]}
    >
      <View style={[CommonStyles.flexRow, styles.top, BorderColor(SKColors.grey50)]}>
        {formlogo ? (
          <AppImage
            source={NetworkAPI.getFilePath(formlogo, 70)}
            style={[CommonStyles.borderRadiusStandard, CommonStyles.adjacentGap, styles.logo]}
          />
        ) : null}
        <View style={[CommonStyles.flexOne, styles.texts]}>
          <SKTextLabel text={formname} shouldParse fontType="medium" />
          {description ? (
            <SKTextViewMore
              text={description}
              shouldParse
              fontSize={SKFontSize.size12}
              color={SKColors.grey500}
              numberOfLines={2}
              showMoreText={kReadMore}
              disabled
            />
          ) : null}
        </View>
      </View>
      <View style={[CommonStyles.row, CommonStyles.padding8]}>
        <View style={[styles.pill, BackgroundColor(isClosed ? SKColors.theme : SKColors.green200)]}>
          <SKTextLabel
            text={isClosed ? kClosed : kOpen}
            fontType="medium"
            fontSize={SKFontSize.size12}
            color={isClosed ? colorOnTheme() : SKColors.whiteNoChange}
          />
        </View>
        {enddate ? (
          <>
            <View style={[styles.divider, BackgroundColor(SKColors.grey100)]} />
            <SKTextLabel
              text={`${kUntil} ${Common.toLocalDateTime(enddate, 'DD MMM YYYY, HH:mm')}`}
              fontSize={SKFontSize.size12}
              color={SKColors.grey500}
            />
          </>
        ) : null}
        <View style={CommonStyles.flexOne} />
        {!isClosed && <State survey={survey} />}
      </View>
    </CustomButton>
  );
});

/**
 * Picks the icon by two flags, and the order of the checks matters: allowedit counts only once the
 * survey is taken. With surveytaken 0 and allowedit 1 the result is the chevron, with 1 and 1 the
 * pencil, and with 1 and 0 the tick.
 */
function State({survey: {surveytaken, allowedit}}: Pick<SurveyCardProps, 'survey'>) {
  const {chevronRight, editPencil2, tickCircle} = SKIconType;
  if (!surveytaken) return <SKIcon icon={chevronRight} size={SKFontSize.size14} />;
  // Taken, but the answers can still be changed, so the card still leads somewhere.
  if (allowedit) return <SKIcon icon={editPencil2} size={SKFontSize.size14} color={SKColors.orange300} />;
  return <SKIcon icon={tickCircle} size={SKFontSize.size24} color={SKColors.green300} />;
}

/**
 * The divider needs a height of its own because it has no content that would give it one.
 */
const styles = StyleSheet.create({
  top: {padding: SKMargin.m12, borderBottomWidth: 1},
  logo: ImageWidthHeight(80, 80),
  texts: {gap: SKMargin.m4},
  pill: {paddingVertical: SKMargin.m4, paddingHorizontal: SKMargin.m12, borderRadius: 12},
  divider: {width: 1, height: 16, marginHorizontal: SKMargin.m12},
});
