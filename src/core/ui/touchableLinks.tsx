import {type ReactNode} from 'react';
import {StyleSheet, type TextProps} from 'react-native';

import {APP_REGEXS} from '@/core/constants/regexs';
import {SKColors} from '@/core/theme/SKColors';
import {openAddress} from '@/platform/openAddress';
import {SKTextLabel} from './SKTextLabel';

type Detectors = NonNullable<TextProps['dataDetectorType']>;
type Kind = 'link' | 'email' | 'phoneNumber';

const webAddress = /\b(?:https?:\/\/|www\.)[^\s<>"]*[^\s<>"'.,;:!?)\]]/;
const patterns: [Kind, RegExp, (found: string) => string][] = [
  ['link', webAddress, found => (found.startsWith('www.') ? `https://${found}` : found)],
  ['email', APP_REGEXS.email, found => `mailto:${found}`],
  ['phoneNumber', APP_REGEXS.phone, found => `tel:${found.replace(/[^\d+]/g, '')}`],
];
const anyLink = new RegExp(patterns.map(([, pattern]) => `(${pattern.source})`).join('|'), 'gi');

/** Splits a text into plain stretches and links of the kinds asked for. */
export function touchableLinks(text: string, detectors: Detectors, keyPrefix: number): ReactNode[] {
  const runs: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(anyLink)) {
    const [found, ...groups] = match;
    const pattern = patterns[groups.findIndex(Boolean)];
    if (!pattern || (detectors !== 'all' && detectors !== pattern[0])) continue;
    runs.push(text.slice(end, match.index));
    runs.push(
      <SKTextLabel
        key={`${keyPrefix}-${match.index}`}
        text={found}
        fontFamily="inherit"
        color={SKColors.theme}
        style={styles.link}
        onPress={() => void openAddress(pattern[2](found))}
      />,
    );
    end = match.index + found.length;
  }
  return [...runs, text.slice(end)];
}

const styles = StyleSheet.create({link: {textDecorationLine: 'underline'}});
