/*
 * Draws one event with its icon, name, dates and country as a button that hands the whole item
 * back to its owner. One layout serves both a row and an upright card, and the card flag switches
 * direction, alignment and line limits together. The caller's style comes last in the list and so
 * wins over the card's own.
 */
import {useContext} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type EventItem} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {iconSquare, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {eventDates, inEventLanguage} from '../eventTexts';

type EventCardProps = {
  item: EventItem;
  /**
   * Gets the item itself, so a list can pass one shared function to all its cards instead of a new
   * closure for each.
   */
  onPress(item: EventItem): void;
  /** The icon stands above the texts in place of beside them. */
  card?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** One event in a list. */
export const EventCard = memo(function EventCard({item, onPress, card = false, style}: EventCardProps) {
  // The icon's size depends on the orientation, so the card reads it from the context and is drawn
  // again when the context changes.
  const {landscape} = useContext(ThemeContext);
  // In a row the alignment stays undefined, which leaves the label to its default.
  const textAlign = card ? 'center' : undefined;
  // A country of blanks alone becomes an empty text here and its line is left out. The double
  // negation below turns that text into false, as a bare string must not land in a View.
  const country = item.country?.trim();

  return (
    <CustomButton
      onPress={() => onPress(item)}
      style={[
        CommonStyles.borderRadiusStandard,
        CommonStyles.alignCenter,
        styles.card,
        !card && [CommonStyles.flexRow, CommonStyles.paddingVertical4],
        BackgroundColor(),
        style,
      ]}
    >
      <AppImage
        source={NetworkAPI.getImagePath(item.eventicon)}
        style={[CommonStyles.borderRadiusStandard, iconSquare(60, landscape), BackgroundColor(SKColors.grey50)]}
      />
      <View style={card ? CommonStyles.alignSelfStretch : CommonStyles.flexOne}>
        <SKTextLabel
          text={inEventLanguage(item.eventname, item.language)}
          fontType="medium"
          numberOfLines={card ? 3 : 2}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
          textAlign={textAlign}
        />
        <SKTextLabel
          text={eventDates(item)}
          fontSize={SKFontSize.size12}
          color={SKColors.grey500}
          textAlign={textAlign}
          style={CommonStyles.marginTopSmall}
        />
        {!!country && (
          <SKTextLabel
            text={country}
            fontSize={SKFontSize.size12}
            color={SKColors.grey500}
            numberOfLines={2}
            textAlign={textAlign}
          />
        )}
      </View>
    </CustomButton>
  );
});

const styles = StyleSheet.create({
  card: {gap: SKMargin.m12, marginBottom: SKMargin.m12},
});
