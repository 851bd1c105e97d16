import {useCallback, useEffect, useState} from 'react';

import {type Findable, type Tries} from '@/state/appDrafts/createOnce';
import {
  contentIn,
  type DraftKind,
  enter,
  isUncertain,
  keep,
  openEditor,
  sendDraft,
  settle,
} from '@/state/appDrafts/drafts';

type Subject<Content, Sent, Row> = {
  kind: DraftKind;
  /** The id of what is changed; missing for something new. */
  id?: string | number;
  /** What an editor without a draft begins with. */
  start: () => Content;
  /** By this something new is looked for that was on its way when the app ended. */
  thing?: Findable<Sent, Row>;
};

/**
 * What the user writes on a screen. It is kept until it is saved or the screen is left: the end of the app ends nothing,
 * and the next editor of the same goes on with it.
 */
export function useDraft<Content extends object, Sent, Row>({kind, id, start, thing}: Subject<Content, Sent, Row>) {
  const [editor] = useState(() => openEditor(kind, id, start()));
  const [content, setContent] = useState(() => contentIn(editor));
  const [isReady, setReady] = useState(() => !thing || !isUncertain(editor));

  useEffect(() => enter(editor), [editor]);
  useEffect(() => {
    if (isReady || !thing) return;
    void settle(editor, thing).then(() => {
      setContent(contentIn(editor));
      setReady(true);
    });
  }, [editor, isReady, thing]);

  const change = useCallback(
    (edit: (held: Content) => Partial<Content>) => {
      const held = contentIn(editor);
      const changed = {...held, ...edit(held)};
      keep(editor, changed);
      setContent(changed);
    },
    [editor],
  );

  return {
    content,
    /** False while it is looked up whether the content has arrived already. */
    isReady,
    change,
    /** Gives nothing when it may not have worked. The draft then stays, and is offered again if the screen has gone. */
    send: <Sending, Result>(sent: Sending, save: (sent: Sending, former?: Tries) => Promise<Result | undefined>) =>
      sendDraft(editor, sent, save),
  };
}
