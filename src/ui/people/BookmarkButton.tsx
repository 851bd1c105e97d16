import {useRef, useState} from 'react';
import {type StyleProp, type TextStyle, type ViewStyle} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type BookmarkType} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton, type SKButtonProps} from '@/core/ui/SKButton';
import {getBookmarkInfo, selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {isReloadingBookmarks, reloadBookmarks} from '@/state/operations/bookmarkOperations';
import {store} from '@/state/store';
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
  const bookmarkid = useAppSelector(getBookmarkInfo(typeid, type))?.bookmarkid;
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const {addToBookmark, deleteFromBookmark} = useBookmark();
  /** The item whose request runs. */
  const running = useRef('');
  // What the user has turned over counts until the list of bookmarks says so too.
  const item = `${type} ${typeid}`;
  const stateWith = (id: number | undefined) => `${item} ${id}`;
  const state = stateWith(bookmarkid);
  const [turned, setTurned] = useState('');
  const isTurned = turned === state;
  // The list has answered. Kept, the mark would count again once the bookmark is taken away elsewhere.
  if (turned && !isTurned) setTurned('');
  const isBookmarked = Boolean(bookmarkid) !== isTurned;

  if (!isAgenda && !EVENT_CONSTANTS.hasUserFeature?.bookmarks) return null;

  const turn = async (id: number | undefined) => {
    if (isLoggedIn) setTurned(stateWith(id));
    const result = await (id ? deleteFromBookmark(id) : addToBookmark(typeid, type));
    if (!result) setTurned(held => (held === stateWith(id) ? '' : held));
    onCompletion?.(!id, result);
  };

  /** After the last change the list could not be loaded, which alone knows the bookmark's id. */
  const turnBack = async () => {
    setTurned('');
    await reloadBookmarks();
    const id = getBookmarkInfo(typeid, type)(store.getState())?.bookmarkid;
    if (id === bookmarkid) setTurned(state);
    else await turn(id);
  };

  const toggle = async () => {
    if (running.current === item || (isTurned && isReloadingBookmarks())) return;
    running.current = item;
    await (isTurned ? turnBack() : turn(bookmarkid));
    if (running.current === item) running.current = '';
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
