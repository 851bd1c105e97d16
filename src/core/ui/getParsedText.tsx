import {type ReactNode} from 'react';

import {parseCurrentLanguageContent, parseHTML} from '@/core/common/text';
import {type SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from './SKTextLabel';

/** Without its end, a span reaches to the end of the line: so each sign is looked at once. */
const boldSpan = /<b>(.*?)(<\/b>|$)/gim;

/** The runs of a text with simple markup: bold spans as labels of their own, everything else as plain text. */
export function getParsedText(
  text?: string | number | null,
  fontSize?: number,
  shouldParse = false,
  color?: SKColors,
): ReactNode[] | undefined {
  const content = shouldParse ? parseCurrentLanguageContent(text) : text;
  if (content === undefined || content === null) return undefined;
  const whole = String(content);
  const runs: ReactNode[] = [];
  let end = 0;
  for (const {0: span, 1: bold, 2: tag, index} of whole.matchAll(boldSpan)) {
    if (!tag) continue;
    runs.push(parseHTML(whole.slice(end, index)));
    runs.push(<SKTextLabel key={index} text={bold} fontType="medium" fontSize={fontSize} color={color} />);
    end = index + span.length;
  }
  return [...runs, parseHTML(whole.slice(end))];
}
