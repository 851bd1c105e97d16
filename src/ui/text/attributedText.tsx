import {type ReactNode} from 'react';

import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {APP_ATTRIBUTED_REGEX} from '@/core/constants/regexs';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {SKColors} from '@/core/theme/SKColors';
import {getParsedText} from '@/core/ui/getParsedText';
import {SKTextLabel, type SKTextLabelProps} from '@/core/ui/SKTextLabel';
import {ProfileName} from '@/ui/people/ProfileName';

export type Hashtag = {type: 'h'; value: string};

export type SKFormattedTextProps = Omit<SKTextLabelProps, 'text' | 'onPress'> & {
  /** As users write it, with mentions in their stored form. */
  text?: string | null;
  /** Of links and hashtags. */
  highlightColor?: SKColors;
  mentionColor?: SKColors;
  /** A touch of a hashtag brings it along, one of plain text nothing. */
  onPress?: (hashtag?: Hashtag) => void;
};

type Options = Pick<SKFormattedTextProps, 'fontSize' | 'color' | 'highlightColor' | 'mentionColor' | 'onPress'>;

/** Blue, as bright as a dark ground needs it. */
const linkColor = () => (EVENT_CONSTANTS.isDarkMode ? SKColors.cyanProcess : SKColors.blue100);

/** The runs of a text that users wrote: its mentions, addresses, phone numbers and hashtags can be touched. */
export function attributedText<Text extends string | null | undefined>(
  text: Text,
  {fontSize, color, highlightColor = linkColor(), mentionColor = SKColors.theme, onPress}: Options = {},
): Text | ReactNode[] {
  if (!text) return text;
  const runs: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(APP_ATTRIBUTED_REGEX)) {
    const [token, , userid, email, phone, , , , , , hashtag] = match;
    runs.push(getParsedText(text.slice(end, match.index), fontSize, false, color));
    end = match.index + token.length;

    if (userid) {
      runs.push(
        <ProfileName
          key={match.index}
          appuserid={Number(userid)}
          prefix="@"
          defaultGesture
          fontFamily="inherit"
          color={mentionColor}
        />,
      );
      continue;
    }
    const open = () => {
      if (hashtag) onPress?.({type: 'h', value: hashtag});
      else void NavigationUtil.openURL(email ? `mailto:${email}` : phone ? Common.phoneAddress(phone) : token);
    };
    runs.push(
      <SKTextLabel key={match.index} text={token} fontFamily="inherit" color={highlightColor} onPress={open} />,
    );
  }
  return [...runs, getParsedText(text.slice(end), fontSize, false, color)];
}
