import {useContext, useState} from 'react';
import {type StyleProp, type TextStyle, type ViewStyle} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type BookmarkType} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKButton, type SKButtonProps} from '@/core/ui/SKButton';
import {getBookmarkInfo, selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useBookmark} from './useBookmark';

type BookmarkButtonProps = Omit<SKButtonProps, 'type' | 'text' | 'style' | 'icon' | 'onPress'> & {
  type: BookmarkType;
  typeid: number;
  /** Shown also where the event has no bookmarks: sessions are added to the agenda with it. */
  isAgenda?: boolean;
  btnType?: (isBookmarked: boolean) => SKButtonProps['type'];
  text?: (isBookmarked: boolean) => string;
  style?: (isBookmarked: boolean) => StyleProp<ViewStyle>;
  /** Not used with `btnType`. */
  iconStyle?: StyleProp<TextStyle>;
  /** A request has ended: for an addition or a removal, and whether the back end took it. */
  onCompletion?: (added: boolean, result: boolean) => void;
};

/** Bookmarks an item of the event, or takes its bookmark away. */
export function BookmarkButton({
  type,
  typeid,
  isAgenda = false,
  btnType,
  text,
  style,
  iconStyle,
  onCompletion,
  ...button
}: BookmarkButtonProps) {
  useContext(ThemeContext);
  const bookmarkid = useAppSelector(getBookmarkInfo(typeid, type))?.bookmarkid;
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const {addToBookmark, deleteFromBookmark} = useBookmark();
  // What the user has turned over counts until the list of bookmarks says so too.
  const state = `${type} ${typeid} ${bookmarkid}`;
  const [turned, setTurned] = useState('');
  const isTurned = turned === state;
  // The list has answered. Kept, the mark would count again once the bookmark is taken away elsewhere.
  if (turned && !isTurned) setTurned('');
  const isBookmarked = Boolean(bookmarkid) !== isTurned;

  if (!isAgenda && !EVENT_CONSTANTS.hasUserFeature?.bookmarks) return null;

  const toggle = async () => {
    if (isTurned) return;
    if (isLoggedIn) setTurned(state);
    const result = await (bookmarkid ? deleteFromBookmark(bookmarkid) : addToBookmark(typeid, type));
    if (!result) setTurned(held => (held === state ? '' : held));
    onCompletion?.(!bookmarkid, result);
  };

  const {kBookmarkedText, kBookmarkText} = LanguageText.dynamic;
  return (
    <SKButton
      hitSlop={8}
      // A text speaks for itself.
      accessibilityLabel={text ? undefined : isBookmarked ? kBookmarkedText : kBookmarkText}
      {...button}
      type={btnType ? btnType(isBookmarked) : 'text'}
      text={text?.(isBookmarked)}
      icon={isBookmarked ? SKIconType.bookmarkFill : SKIconType.bookmark}
      iconStyle={btnType ? undefined : (iconStyle ?? TextColor(SKColors.grey500))}
      style={[CommonStyles.btnBoomark, style?.(isBookmarked)]}
      onPress={() => void toggle()}
    />
  );
}
