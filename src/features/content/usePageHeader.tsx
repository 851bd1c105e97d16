import {type RefObject, useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {SKIconType} from '@/core/theme/SKIconType';
import {type WebPageHandle} from '@/platform/WebPage.types';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {PageButton} from './components/PageButton';

type PageHeader = {
  title: string;
  isTab: boolean;
  hideActions: boolean;
  /** Undefined for a page without one. */
  address: string | undefined;
  page: RefObject<WebPageHandle | null>;
};

const {Menu, Back, Custom, None} = NavButtonType;

/** The header of a web page. It wants to hear how far the page can go back and forward. */
export function usePageHeader({title, isTab, hideActions, address, page}: PageHeader) {
  const [{canGoBack, canGoForward}, setHistory] = useState({canGoBack: false, canGoForward: false});

  const drawButton = (slot: string) => {
    const {kPreviousText, kNextText, kOpenExternalUrl} = LanguageText.dynamic;
    const [icon, label, isOn, onPress] =
      slot === 'thirdRight'
        ? ([SKIconType.chevronLeft, kPreviousText, canGoBack, () => page.current?.goBack()] as const)
        : slot === 'secondRight'
          ? ([SKIconType.chevronRight, kNextText, canGoForward, () => page.current?.goForward()] as const)
          : ([SKIconType.link, kOpenExternalUrl, true, () => void NavigationUtil.openURL(address)] as const);
    return <PageButton icon={icon} label={label} isOn={isOn} onPress={onPress} />;
  };
  const action = hideActions ? None : Custom;
  useHeader({
    text: title,
    left: isTab ? Menu : Back,
    thirdRight: action,
    secondRight: action,
    right: address === undefined ? None : action,
    customButton: drawButton,
  });

  return setHistory;
}
