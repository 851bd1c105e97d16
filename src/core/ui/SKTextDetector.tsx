import {type ReactNode} from 'react';

import {getParsedText} from './getParsedText';
import {SKTextLabel, type SKTextLabelProps} from './SKTextLabel';
import {touchableLinks} from './touchableLinks';

export type SKTextDetectorProps = Omit<SKTextLabelProps, 'text'> & {text?: string | number | null};

/** A label for a text with simple markup, whose links, e-mail addresses and phone numbers can be touched. */
export function SKTextDetector({text, shouldParse, dataDetectorType, ...label}: SKTextDetectorProps) {
  const runs = getParsedText(text, label.fontSize, shouldParse, label.color);
  const linked: ReactNode[] | undefined = dataDetectorType
    ? runs?.flatMap((run, place) => (typeof run === 'string' ? touchableLinks(run, dataDetectorType, place) : run))
    : runs;
  return <SKTextLabel selectable={!label.numberOfLines} {...label} text={linked} />;
}
