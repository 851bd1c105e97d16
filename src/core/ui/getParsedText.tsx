import {type ReactNode} from 'react';

import {parseCurrentLanguageContent, parseHTML} from '@/core/common/text';
import {SKTextLabel} from './SKTextLabel';

const boldSpan = /(<b>.*?<\/b>)/i;

/** The runs of a text with simple markup: bold spans as labels of their own, everything else as plain text. */
export function getParsedText(
  text?: string | number | null,
  fontSize?: number,
  shouldParse = false,
): ReactNode[] | undefined {
  const content = shouldParse ? parseCurrentLanguageContent(text) : text;
  if (content === undefined || content === null) return undefined;
  // Split by a pattern with a group, the list holds plain runs at even places and bold spans at odd ones.
  return String(content)
    .split(boldSpan)
    .map((run, place) =>
      place % 2 === 0 ? (
        parseHTML(run)
      ) : (
        <SKTextLabel key={place} text={run.slice('<b>'.length, -'</b>'.length)} fontType="medium" fontSize={fontSize} />
      ),
    );
}
