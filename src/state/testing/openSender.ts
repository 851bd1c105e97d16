import {Common} from '@/core/common/Common';
import {type Tries} from '@/state/appDrafts/createOnce';
import {enter, openEditor, sendDraft} from '@/state/appDrafts/drafts';

/** Sends what it gets as a screen does that stays open until that has worked. */
export function openSender<Sent, Result>(save: (sent: Sent, former?: Tries) => Promise<Result | undefined>) {
  const editor = openEditor('post', Common.uuidv4(), {});
  enter(editor);
  return (sent: Sent) => sendDraft(editor, sent, save);
}
