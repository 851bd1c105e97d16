import {Common} from '@/core/common/Common';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {useAppSelector} from '@/state/hooks';
import {HeaderAction} from '@/ui/header/HeaderAction';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

type RemotePageRequest = {
  /** Of the screen itself. */
  text: TextKey;
  /** The page's address with its placeholders. */
  address: string;
  /** Of the page. */
  title: string;
  sessionid: number;
  isAdmin: boolean;
};

/** Puts the way to the web page from which a session's questions or polls are steered into the header of moderators. */
export function useRemotePage({text, address, title, sessionid, isAdmin}: RemotePageRequest): void {
  const {navigate} = useRootNavigation();
  const seocode = useAppSelector(state => state.appEvent.eventInfo?.seocode ?? '');

  const open = () => {
    const uri = Common.replaceSEOCODEinURL(address, seocode).replace('###SESSIONID###', `${sessionid}`);
    navigate('Common', {screen: 'Weblink', params: {title, source: {uri}}});
  };
  useHeader({
    text: LanguageText.dynamic[text],
    right: isAdmin && <HeaderAction text={LanguageText.dynamic.kRemote} onPress={open} />,
  });
}
