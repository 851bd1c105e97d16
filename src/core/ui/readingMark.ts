import {isValidElement, type ReactNode} from 'react';

import {isRTL} from '@/platform/layoutDirection';

/** Doesn't show, and lets a line begin at the right. */
const RIGHT_TO_LEFT_MARK = '\u200f';

const ARABIC = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/;
const LETTER = /[a-z\u00c0-\u024f\u0370-\u052f\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/i;

/** What can be read of a text's runs. One that finds its text itself is mostly a name, and counts as a Latin one. */
function textOf(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number') return `${node}`;
  if (Array.isArray(node)) return node.map(textOf).join('');
  if (!isValidElement<{text?: ReactNode; children?: ReactNode}>(node)) return '';
  const {text, children} = node.props;
  return textOf(text) + textOf(children) || 'a';
}

/**
 * A line takes its direction from its first letter. An Arabic sentence that begins with a Latin name would be read from
 * the wrong end: it gets a mark before it.
 */
export function readingMark(node: ReactNode): string | undefined {
  if (!isRTL()) return undefined;
  const text = textOf(node);
  const first = LETTER.exec(text)?.[0];
  return first && !ARABIC.test(first) && ARABIC.test(text) ? RIGHT_TO_LEFT_MARK : undefined;
}
