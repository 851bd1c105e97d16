/*
 * Draws the announcement in one line on a striped band and lets it run if it does not fit. The
 * line is first laid out far wider than needed; its measured width goes into the state, and the
 * next drawing chooses between a still line and RunningLine. It runs only while the screen has the
 * focus.
 */
import {useContext, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {textLinesProps} from '@/platform/textMeasure';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {RunningLine} from './RunningLine';

/** Wide enough for any text until its own width is known. */
const UNMEASURED = 5000;
/** Between the end of the text and its next beginning. */
const GAP = 60;
/**
 * The time for one run grows with the text, 40 characters giving 4000, so that a longer line has
 * more time for its longer way.
 */
const TIME_PER_CHARACTER = 100;

/** The event's announcement on a striped band. A text wider than the screen runs along it. */
export function OverviewAnnouncement({text}: {text?: string}) {
  const {isDarkMode} = useContext(ThemeContext);
  const isFocused = useScreenFocus();
  const room = useAppSelector(selWindowWidth);
  const announcement = Common.parseCurrentLanguageContent(text)?.trim() ?? '';
  // The width is kept together with the text it belongs to. When the announcement changes, the two
  // no longer match and the old width is dropped in that same drawing, without an effect to reset
  // it.
  const [measured, setMeasured] = useState({text: '', width: UNMEASURED});
  if (!Common.isHavingContent(announcement)) return null;

  const isMeasured = measured.text === announcement;
  const width = isMeasured ? measured.width : UNMEASURED;
  // The width for unmeasured text counts as too wide on ordinary windows, which keeps the line
  // invisible until its real width is known.
  const isTooWide = width > room;
  const [ground, stripes] = isDarkMode ? [SKColors.grey200, SKColors.grey100] : [SKColors.grey500, SKColors.grey400];
  const line = (
    <SKTextLabel
      text={announcement}
      numberOfLines={1}
      fontType="medium"
      fontSize={SKFontSize.size14}
      color={SKColors.whiteNoChange}
      {...textLinesProps(({firstLineWidth}) => {
        // A first line of 700.4 gives 701 + 60 = 761. The state is set only for a new text or
        // another width; a new object each time would draw and measure without end.
        const found = Math.ceil(firstLineWidth) + GAP;
        if (!isMeasured || found !== width) setMeasured({text: announcement, width: found});
      })}
      style={[CommonStyles.paddingHorizontal12, {width}]}
    />
  );
  // A window 390 wide gets 16 bars, spread evenly. The key holds both widths, so a change of
  // either mounts a new RunningLine with the right way to go.
  return (
    <View style={[CommonStyles.hideOverflow, CommonStyles.justifyCenter, styles.band, BackgroundColor(ground)]}>
      <View style={[CommonStyles.flexRow, CommonStyles.justifySpaceBetween, styles.stripes]}>
        {Array.from({length: Math.round(room / 25)}, (_bar, index) => (
          <View key={index} style={[styles.stripe, BackgroundColor(stripes)]} />
        ))}
      </View>
      {isMeasured && isTooWide && isFocused ? (
        <RunningLine key={`${width} ${room}`} from={room} to={-width} time={TIME_PER_CHARACTER * announcement.length}>
          {line}
        </RunningLine>
      ) : (
        // What will run does not stand there first.
        <View style={[styles.still, isTooWide && styles.hidden]}>{line}</View>
      )}
    </View>
  );
}

/**
 * The stripes begin 5 above the band and end 5 below it, so that the slanted ends of the turned
 * bars are cut off by the hidden overflow.
 */
const styles = StyleSheet.create({
  band: {height: 42},
  stripes: {position: 'absolute', start: 0, end: 0, top: -5, height: 52},
  stripe: {width: 12, height: 52, transform: [{rotate: '22deg'}]},
  still: {position: 'absolute', start: 0},
  hidden: {opacity: 0},
});
