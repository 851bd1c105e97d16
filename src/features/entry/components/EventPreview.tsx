/*
 * Shows an event in a sheet with its cover, icon, name, dates, country and description above two
 * buttons. The event's look is applied first in the render, ahead of the colour calls that follow.
 * The sheet does not navigate by itself: it reports the user's choice through close, and the
 * caller acts on it. The middle part scrolls, while the cover and the buttons stay in place.
 */
import {useContext} from 'react';
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type EventRecord, type SpokenLanguageRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {headline, iconSquare, ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {applyEventLook} from '@/state/dictionaries/eventBasedAppSetup';
import {Sheet} from '@/ui/popups/Sheet';
import {eventDates, inEventLanguage} from '../eventTexts';

/** "SignIn" leads to the event's sign-in, the empty text into the event as a guest. */
export type PreviewOutcome = 'SignIn' | '';

type EventPreviewProps = {
  event: EventRecord;
  /**
   * Passed to inEventLanguage with both the name and the description, so the two texts follow the
   * same choice.
   */
  language?: SpokenLanguageRecord | null;
  /** Without an outcome the user stays where they are. */
  close: (outcome?: PreviewOutcome) => void;
};

/**
 * Handed to getFilePath for the cover as well as for the icon.
 */
const THUMB = 70;
/** What shows of the screen below the sheet. */
const ROOM_ABOVE = 100;

/** What an event is about, in its own colour. */
export function EventPreview({event, language, close}: EventPreviewProps) {
  // The sheet and all that follows on from it draw in the event's colour.
  applyEventLook(event);
  // Decides the cover's share of the sheet and the size of the icon.
  const {landscape} = useContext(ThemeContext);
  // In a window 800 high the sheet takes 700, and an upright cover gets at most 0.3 of that, which
  // is 210. In a landscape window 400 high the sheet takes 300 and the cover no more than 75.
  const height = useWindowDimensions().height - ROOM_ABOVE;
  // Where the window is low, the description would begin out of sight.
  const coverHeight = Math.min(ImageSize(200), height * (landscape ? 0.25 : 0.3));
  const {kClose, kLoginText, kViewMoreText} = LanguageText.dynamic;
  // An event without settings counts as open to guests. The flag sets both the button's text and
  // the outcome it reports, so the two must keep to the same value.
  const needsLogin = Boolean(event.settings?.isloginmandatory);
  // Empty dates or a blank country drop out here, so they leave no empty line. The texts that
  // remain serve as their own keys.
  const details = [eventDates(event), event.country?.trim()].filter(Boolean);
  // Compared with the empty text below, so an event without a description shows just the line.
  const description = inEventLanguage(event.eventdescription, language);

  return (
    <Sheet style={{height}}>
      <AppImage
        source={NetworkAPI.getFilePath(event.eventcover, THUMB)}
        resizeMode="cover"
        style={[{height: coverHeight}, BackgroundColor(SKColors.grey200)]}
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body} style={CommonStyles.flexOne}>
        <AppImage
          source={NetworkAPI.getFilePath(event.eventicon, THUMB)}
          style={[CommonStyles.borderRadiusStandard, iconSquare(64, landscape), BackgroundColor(SKColors.grey50)]}
        />
        <SKTextLabel
          text={inEventLanguage(event.eventname, language)}
          fontType="bold"
          fontSize={SKFontSize.size24}
          accessibilityRole="header"
          style={[CommonStyles.marginTopStandard, headline(SKFontSize.size24)]}
        />
        {details.map(detail => (
          <SKTextLabel
            key={detail}
            text={detail}
            fontSize={SKFontSize.size14}
            color={SKColors.grey500}
            style={CommonStyles.marginTopSmall}
          />
        ))}
        <View style={[CommonStyles.marginVertical24, styles.line, BackgroundColor(SKColors.grey100)]} />
        {description !== '' && <SKTextLabel text={description} fontSize={SKFontSize.size14} color={SKColors.grey500} />}
      </ScrollView>
      <View style={[CommonStyles.flexRow, styles.foot]}>
        <SKButton type="secondary" text={kClose} onPress={() => close()} style={CommonStyles.flexOne} />
        <SKButton
          text={needsLogin ? kLoginText : kViewMoreText}
          onPress={() => close(needsLogin ? 'SignIn' : '')}
          style={styles.main}
        />
      </View>
    </Sheet>
  );
}

/**
 * The main button has a flex of 2, which gives it the larger share of the row beside the close
 * button.
 */
const styles = StyleSheet.create({
  body: {padding: SKMargin.m24},
  line: {height: 1},
  foot: {margin: SKMargin.m24, gap: SKMargin.m12},
  main: {flex: 2},
});
