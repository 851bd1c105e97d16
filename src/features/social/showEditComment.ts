import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {type ContentTarget} from '@/state/appNetworking/appNetworkingSlice';
import {EditComment} from './components/EditComment';

/** Lets the user change the text of a comment that they wrote. */
export function showEditComment({type, postid, commentid}: Required<ContentTarget>): void {
  const modal = {avoidKeyboard: true, autoFocus: true, label: LanguageText.dynamic.kEditing};
  ScreenOverlayManager.showCustomComponent(EditComment, {type, postid, commentid}, true, modal);
}
