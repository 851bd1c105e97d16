import {NavigationContext} from '@react-navigation/native';
import {useCallback, useContext, useEffect, useLayoutEffect, useMemo, useState} from 'react';

import {type Findable, type Tries} from '@/state/appDrafts/createOnce';
import {
  askToDiscard,
  contentOf,
  editorOf,
  enter,
  hasFailed,
  isUncertain,
  keep,
  needsNoSending,
  openEditor,
  sendDraft,
  settle,
} from '@/state/appDrafts/drafts';
import {useAppSelector} from '@/state/hooks';

type Subject<Content, Sent, Row> = {
  /** What is written there, such as "post". */
  kind: string;
  /** The id of what is changed, or of that to which something new is added. */
  id?: string | number;
  /** What an editor without a draft begins with. */
  start: () => Content;
  /** For something new: how to find out whether it has arrived although its answer was lost. */
  thing?: Findable<Sent, Row>;
};

/**
 * Keeps what the user writes on a screen or a sheet until it is saved or given up. After the end of the app it is there
 * again. `drafts.ts` tells how.
 */
export function useDraft<Content extends object, Sent, Row>({kind, id, start, thing}: Subject<Content, Sent, Row>) {
  const [editor] = useState(() => openEditor(kind, id, start(), !!thing || id === undefined));
  const [isReady, setReady] = useState(() => !thing || !isUncertain(editor));
  const [isSending, setSending] = useState(false);
  const held = useAppSelector(state => (isReady ? state.appDrafts.drafts[editor.key] : undefined));
  const content = useMemo(() => contentOf(editor, held), [editor, held]);

  /** Missing in a sheet. */
  const screen = useContext(NavigationContext);
  // A layout effect runs before the effects of the parts of the screen, which can already change the draft.
  useLayoutEffect(() => enter(editor, !screen), [editor, screen]);

  useEffect(
    () =>
      screen?.addListener('beforeRemove', event => {
        if (event.defaultPrevented || !hasFailed(editor)) return;
        event.preventDefault();
        askToDiscard(() => screen.dispatch(event.data.action));
      }),
    [editor, screen],
  );
  useEffect(() => {
    if (isReady || !thing) return;
    void settle(editor, thing).then(() => setReady(true));
  }, [editor, isReady, thing]);

  const change = useCallback((edit: (held: Content) => Partial<Content>) => keep(editor, edit), [editor]);

  return {
    content,
    /** False while the back end is asked whether it has the content already. */
    isReady,
    change,
    isSending,
    /**
     * Gives what `save` gives. Without success the draft stays, for another try or for the next time that the screen
     * opens. The second of two taps gets null: it must do nothing, since the first one goes on.
     */
    send: async <Sending, Result>(
      sent: Sending,
      save: (sent: Sending, former?: Tries) => Promise<Result | undefined>,
      isClosing?: boolean,
    ) => {
      if (needsNoSending(editor)) return null;
      setSending(true);
      const result = await sendDraft(editor, sent, save, isClosing).finally(() => setSending(false));
      // The screen has gone, so nobody sends it again. If it has arrived after all, its draft must not be offered.
      if (!result && isClosing && thing) await settle(editor, thing);
      return result;
    },
  };
}

/** The draft of the screen below, for a screen on which something is added to it. */
export function useOpenDraft<Content extends object>(kind: string, id: string | number) {
  const [editor] = useState(() => editorOf<Content>(kind, id));
  const held = useAppSelector(state => editor && state.appDrafts.drafts[editor.key]);
  const content = useMemo(() => editor && contentOf(editor, held), [editor, held]);
  const change = useCallback((edit: (held: Content) => Partial<Content>) => editor && keep(editor, edit), [editor]);
  return {content, change};
}
