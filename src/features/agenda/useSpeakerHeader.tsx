/*
 * Sets up the header of the speakers' screen: menu, title, a switch between list and grid, search,
 * and a bookmark button when a single speaker's page shows. The chosen layout lives in the store,
 * so the switch dispatches and the new isList comes back through the caller.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {setSpeakerListView} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch} from '@/state/hooks';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {BookmarkButton} from '@/ui/people/BookmarkButton';

type SpeakerHeaderRequest = {
  title: string;
  isList: boolean;
  /** Whose page shows: the header then bookmarks that speaker. */
  speakerid: number | undefined;
};

/** The header of the speakers' menu screen. */
export function useSpeakerHeader({title, isList, speakerid}: SpeakerHeaderRequest): void {
  const dispatch = useAppDispatch();
  // The button shows the layout it leads to, not the present one: while the list shows, it is the
  // grid button.
  const toggle = isList ? NavButtonType.Grid : NavButtonType.List;
  useHeader({
    left: NavButtonType.Menu,
    text: title,
    thirdRight: speakerid !== undefined && EVENT_CONSTANTS.hasUserFeature?.bookmarks && (
      <BookmarkButton type="speaker" typeid={speakerid} style={() => CommonStyles.btnBoomarkNav} />
    ),
    secondRight: toggle,
    right: NavButtonType.Search,
    actions: {
      // The key is computed from the same value as the button, so the action follows whichever of
      // the two is shown.
      [toggle]: () => {
        LayoutAnimationUtil.animateEaseInOut();
        dispatch(setSpeakerListView(!isList));
      },
    },
  });
}
