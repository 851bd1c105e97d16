import {useLayoutEffect} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {hasScreen} from '@/core/navigation/routes';
import {type SessionRecord} from '@/core/records/contentRecords';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selUserInfo, selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** The session's header. Organisers, and speakers where the event lets them, edit from there. */
export function useSessionHeader(session: SessionRecord): void {
  const {navigate, setHeader} = useRootNavigation();
  const {isAdmin} = useAppSelector(selUserState);
  const speakerid = useAppSelector(state => selUserInfo(state)?.speakeridfk);
  const level = useAppSelector(state => selEventSettings(state)?.custom_settings.session_linked_speaker);
  const isSpeaker = Boolean(speakerid && session.speakerids?.includes(speakerid));
  const canEdit = hasScreen('EditSession') && (isAdmin || (isSpeaker && Boolean(level) && level !== 'none'));

  useLayoutEffect(() => {
    setHeader(
      navBarWithProps({
        text: LanguageText.dynamic.kDetailsText,
        right: canEdit ? NavButtonType.EditPencil : undefined,
        onPress: type => {
          if (type !== NavButtonType.EditPencil) return false;
          navigate('EditSession', {session});
          return true;
        },
      }),
    );
  }, [setHeader, navigate, session, canEdit]);
}
