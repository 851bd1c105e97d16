import {NavigationContext} from '@react-navigation/native';
import {useCallback, useContext, useEffect, useLayoutEffect, useMemo, useRef, useState} from 'react';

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
  /** By this something new is looked for that was on its way when the app ended. */
  thing?: Findable<Sent, Row>;
};

/**
 * What the user writes on a screen. It is kept until it is saved or the screen is left: the end of the app ends nothing,
 * and the next editor of the same goes on with it.
 */
export function useDraft<Content extends object, Sent, Row>({kind, id, start, thing}: Subject<Content, Sent, Row>) {
  const [editor] = useState(() => openEditor(kind, id, start(), !!thing || id === undefined));
  const [isReady, setReady] = useState(() => !thing || !isUncertain(editor));
  const [isSending, setSending] = useState(false);
  const held = useAppSelector(state => (isReady ? state.appDrafts.drafts[editor.key] : undefined));
  const content = useMemo(() => contentOf(editor, held), [editor, held]);

  // Before the effects of the parts below, which can bring something already.
  const screen = useContext(NavigationContext);
  /** Only whoever goes back is asked. A screen that closes by itself does so right after the sending. */
  const isQuiet = useRef(false);
  useLayoutEffect(() => enter(editor, !screen), [editor, screen]);
  useEffect(
    () =>
      screen?.addListener('beforeRemove', event => {
        if (event.defaultPrevented || isQuiet.current || !hasFailed(editor)) return;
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
    /** False while it is looked up whether the content has arrived already. */
    isReady,
    change,
    isSending,
    /**
     * Gives nothing when it may not have worked. The draft then stays, and is offered again if the screen has gone. A
     * second tap gets null, and has nothing to do: what follows is up to the first.
     */
    send: async <Sending, Result>(
      sent: Sending,
      save: (sent: Sending, former?: Tries) => Promise<Result | undefined>,
      isClosing?: boolean,
    ) => {
      if (needsNoSending(editor)) return null;
      setSending(true);
      isQuiet.current = true;
      const result = await sendDraft(editor, sent, save, isClosing).finally(() => {
        setSending(false);
        setTimeout(() => (isQuiet.current = false));
      });
      // Nobody stays to send it again, and what has arrived can be deleted before the next one is begun.
      if (!result && isClosing && thing) await settle(editor, thing);
      return result;
    },
  };
}

/** The draft of the screen below, which opened this one to have something added. It takes nothing once that has closed. */
export function useOpenDraft<Content extends object>(kind: string, id: string | number) {
  const [editor] = useState(() => editorOf<Content>(kind, id));
  const held = useAppSelector(state => editor && state.appDrafts.drafts[editor.key]);
  const content = useMemo(() => editor && contentOf(editor, held), [editor, held]);
  const change = useCallback((edit: (held: Content) => Partial<Content>) => editor && keep(editor, edit), [editor]);
  return {content, change};
}
