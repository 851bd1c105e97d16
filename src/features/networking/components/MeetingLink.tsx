/*
 * Draws a small text button with a video icon that opens a meeting's web address when pressed.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';

/**
 * The text is a key into LanguageText.dynamic rather than the label itself, so a new label has to
 * be added to this union first.
 */
type MeetingLinkProps = {text: 'kMeetingLink' | 'kJoinMeeting'; address: string};

/** Leads to a meeting that takes place on the web. */
export function MeetingLink({text, address}: MeetingLinkProps) {
  return (
    <SKButton
      type="text"
      icon={SKIconType.video}
      text={LanguageText.dynamic[text]}
      fontSize={SKFontSize.size12}
      iconStyle={TextColor(SKColors.grey500)}
      txtStyle={TextColor(SKColors.grey500)}
      hitSlop={SKMargin.m8}
      onPress={() => void NavigationUtil.openURL(address)}
      style={styles.link}
    />
  );
}

/**
 * Without alignSelf the button would stretch across its column; this way it is as wide as its
 * content, but at least 100.
 */
const styles = StyleSheet.create({link: {minWidth: 100, height: 25, alignSelf: 'flex-start'}});
