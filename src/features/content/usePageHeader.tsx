/*
 * Sets the title and buttons in the header above a web page. The buttons act on the page through
 * its ref, and the page's history comes back through the returned setter, which decides whether
 * back and forward are on.
 */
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

const {Menu, Back} = NavButtonType;

/** The header of a web page. It wants to hear how far the page can go back and forward. */
export function usePageHeader({title, isTab, hideActions, address, page}: PageHeader) {
  // Both buttons start switched off and stay so until a history is reported.
  const [{canGoBack, canGoForward}, setHistory] = useState({canGoBack: false, canGoForward: false});

  const {kPreviousText, kNextText, kOpenExternalUrl} = LanguageText.dynamic;
  const {chevronLeft, chevronRight, link} = SKIconType;
  // The ref is read at the moment of the press, so without a mounted page nothing happens.
  const goBack = () => page.current?.goBack();
  const goForward = () => page.current?.goForward();
  const open = () => void NavigationUtil.openURL(address);
  useHeader({
    text: title,
    left: isTab ? Menu : Back,
    thirdRight: !hideActions && (
      <PageButton icon={chevronLeft} label={kPreviousText} isOn={canGoBack} onPress={goBack} />
    ),
    secondRight: !hideActions && (
      <PageButton icon={chevronRight} label={kNextText} isOn={canGoForward} onPress={goForward} />
    ),
    right: !hideActions && address !== undefined && (
      <PageButton icon={link} label={kOpenExternalUrl} isOn onPress={open} />
    ),
  });

  // React keeps a state setter the same across renders, so it can be handed on without a
  // useCallback. It replaces the whole state: both flags have to come together.
  return setHistory;
}
