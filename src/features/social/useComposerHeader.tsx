/*
 * Puts a title and a text button into the navigation header, worded for editing or for a new post.
 * The header is set again only when isEdit or setHeader changes, not on each render.
 */
import {useEffectEvent, useLayoutEffect} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKButton} from '@/core/ui/SKButton';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** The header of a screen that writes a post or changes one, with the button that sends it. */
export function useComposerHeader(isEdit: boolean, onSend: () => void): void {
  const {setHeader} = useRootNavigation();
  // The button stays in the header across renders; through send a press still reaches the newest
  // onSend, with the text as it is then.
  const send = useEffectEvent(onSend);
  useLayoutEffect(() => {
    const {kEdit, kNewPostText, kUpdate, kPostText} = LanguageText.dynamic;
    setHeader(
      navBarWithProps({
        text: isEdit ? kEdit : kNewPostText,
        right: NavButtonType.Custom,
        customButton: () => (
          <SKButton
            type="text"
            text={isEdit ? kUpdate : kPostText}
            onPress={() => send()}
            style={CommonStyles.paddingHorizontal12}
          />
        ),
      }),
    );
  }, [isEdit, setHeader]);
}
