/*
 * Turns addresses, phone numbers and links in a text into labels that open when pressed. One pass
 * over the matches cuts the text at each wanted one, and the runs joined in order give the whole
 * text again.
 */
import {type ReactNode} from 'react';
import {StyleSheet, type TextProps} from 'react-native';

import {phoneAddress, withScheme} from '@/core/common/text';
import {APP_ATTRIBUTED_REGEX} from '@/core/constants/regexs';
import {SKColors} from '@/core/theme/SKColors';
import {openAddress} from '@/platform/openAddress';
import {SKTextLabel} from './SKTextLabel';

type Detectors = NonNullable<TextProps['dataDetectorType']>;

/** Splits a text into plain stretches and links of the kinds asked for. */
export function touchableLinks(text: string, detectors: Detectors, keyPrefix: number): ReactNode[] {
  const runs: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(APP_ATTRIBUTED_REGEX)) {
    const [found, , , email, phone, url] = match;
    const kind = email ? 'email' : phone ? 'phoneNumber' : url ? 'link' : undefined;
    // `end` stays where it is, so a match of an unwanted kind goes out with the next plain
    // stretch.
    if (!kind || (detectors !== 'all' && detectors !== kind)) continue;
    const address = email ? `mailto:${found}` : phone ? phoneAddress(found) : withScheme(found);
    runs.push(text.slice(end, match.index));
    runs.push(
      <SKTextLabel
        key={`${keyPrefix}-${match.index}`}
        text={found}
        fontFamily="inherit"
        color={SKColors.theme}
        style={styles.link}
        onPress={() => void openAddress(address)}
      />,
    );
    // In "Call +1 202 555 0147 or", the number begins at 5 and is 15 long, so the next stretch
    // begins at 20.
    end = match.index + found.length;
  }
  return [...runs, text.slice(end)];
}

const styles = StyleSheet.create({link: {textDecorationLine: 'underline'}});
