/*
 * Shows a heading and below it a touchable panel with two columns: the caller's picture at the
 * start and, beside it, a title, a description of at most three lines and a text button. The panel
 * and the button both lead to `route`. `promotionPicture` gives the start column its size and is
 * exported, so pictures put there can take the same measures.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {OverviewHeader} from './OverviewHeader';
import {Panel} from './Panel';

type PromotionEntryProps = {
  title: string;
  description: string;
  route: 'PromoteAttendee' | 'PromoteExhibitor' | 'PromoteSession';
  /** Fills the column at the start. */
  children: ReactNode;
};

/** The way to the pictures with which somebody can tell of their part in the event. */
export function PromotionEntry({title, description, route, children}: PromotionEntryProps) {
  // In React Native the innermost touchable gets the touch, so the button needs this handler as
  // well as the panel around it.
  const open = () => NavigationUtil.navigate(route);
  return (
    <>
      <OverviewHeader text={title} />
      <Panel onPress={open} style={[CommonStyles.flexRow, CommonStyles.hideOverflow]}>
        <View style={[CommonStyles.flexCenter, CommonStyles.hideOverflow, styles.picture]}>{children}</View>
        <View style={[CommonStyles.flexOne, CommonStyles.alignStart, styles.texts]}>
          <SKTextLabel text={`🎉 ${title}`} fontType="medium" fontSize={SKFontSize.size14} />
          <SKTextLabel text={description} fontSize={SKFontSize.size12} color={SKColors.grey400} numberOfLines={3} />
          <SKButton
            type="text"
            text={LanguageText.dynamic.kGetBanners}
            icon={SKIconType.chevronRight}
            iconPosition="suffix"
            iconSize={SKFontSize.size10}
            fontSize={SKFontSize.size14}
            onPress={open}
            style={[CommonStyles.marginTopAuto, styles.button]}
          />
        </View>
      </Panel>
    </>
  );
}

/** Of the pictures in it. */
export const promotionPicture = {width: 107, height: 160};

/**
 * The height of `picture` is also the least height of the row, and the button's automatic top
 * margin moves it to the lower end of the text column.
 */
const styles = StyleSheet.create({
  picture: promotionPicture,
  texts: {padding: SKMargin.m12, gap: SKMargin.m4},
  button: {height: 36},
});
