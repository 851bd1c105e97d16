/*
 * Holds the state and the handlers of a web page screen. The page comes from the store for a tab
 * or from the route otherwise, and webSource makes it ready to load with the user's data. An
 * address that canShowPage turns down is opened through NavigationUtil instead. While a page is
 * shown, navigate rules on where it may go, and receive takes its messages, which either sign the
 * user in or bring a file to open.
 */
import {type RouteProp, useRoute} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';

import {parseRecord} from '@/core/common/parseJson';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {devLog} from '@/core/devLog';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommonScreens, type MenuParams} from '@/core/navigation/routes';
import {files} from '@/platform/files';
import {canShowPage} from '@/platform/plainPages';
import {type WebPageHandle, type WebPageMessage, type WebPageProps} from '@/platform/WebPage.types';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {loginUserWithSSO} from '@/state/appUser/signInOperations';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {isSignOnPage, tabSource, webSource} from './webSource';

/** The screen serves a menu tab, which has an id, and every other page, which brings its source. */
type WebViewParams = Partial<MenuParams> & CommonScreens['Weblink'];
type SignOnValue = Parameters<typeof loginUserWithSSO>[0]['value'];

/**
 * Anchored at both ends because the type becomes the ending of a path: 'PDF' and 'docx' pass,
 * while 'pdf/x' does not.
 */
const FILE_TYPE = /^(pdf|docx?|pptx?|xlsx?|csv|txt|jpe?g|png|bmp|heic|mp4|mov|mp3|mp4a)$/i;

/**
 * The path depends on the type alone, so two files of type pdf both go to File.pdf. The write must
 * be finished before the file is opened.
 */
async function openSentFile(type: string, base64: string): Promise<void> {
  const path = `${APP_CONFIGS.mainPath}File.${type}`;
  try {
    await files.writeBase64(path, base64);
    await NavigationUtil.openFile(`file://${path}`);
  } catch (error) {
    devLog('A file from a page could not be stored', error);
  }
}

/**
 * Returns true only for an address that stays in this view. Mail and phone links, and pages that
 * want a new window, are dealt with here and give false.
 */
const navigate: WebPageProps['onNavigate'] = ({address, opensNewWindow}) => {
  if (/^(mailto|tel):/i.test(address)) {
    void NavigationUtil.openURL(address);
    return false;
  }
  if (opensNewWindow) NavigationUtil.push('Common', {screen: 'Weblink', params: {source: {uri: address}}});
  return !opensNewWindow;
};

export function useWebView() {
  const dispatch = useAppDispatch();
  const {name, params = {}} = useRoute<RouteProp<Record<string, WebViewParams | undefined>>>();
  const {navId, title = name, hideActions = false} = params;
  const {goBack} = useRootNavigation();
  const user = useAppSelector(selUserInfo);
  const tabPage = useAppSelector(state => (navId ? state.appOther.websiteList[navId] : undefined));
  const page = useRef<WebPageHandle>(null);
  const hasSignedOn = useRef(false);
  const [isLoading, setLoading] = useState(true);
  const source = webSource(tabPage ? tabSource(tabPage) : params.source, user);
  // A source made of html has no address, so it can never be refused below.
  const address = source && 'uri' in source ? source.uri : undefined;
  const isTab = navId !== undefined;
  const isRefused = address !== undefined && !canShowPage(address);

  useEffect(() => {
    if (!isRefused) return;
    void NavigationUtil.openURL(address);
    // A tab has no page before it that it was opened from, so only a pushed page goes back.
    if (!isTab) goBack();
  }, [isRefused, address, isTab, goBack]);

  const signOn = async (value: SignOnValue) => {
    if (hasSignedOn.current || !isSignOnPage(params.source)) return;
    // Set before the await, so that a second message arriving during the sign-in stops at the
    // check above. A ref changes at once, whereas state would wait for the next render.
    hasSignedOn.current = true;
    await dispatch(loginUserWithSSO({value}));
    // The page has had its one word. Whoever was refused can begin anew where it was opened.
    goBack();
  };
  const receive = ({data}: WebPageMessage) => {
    const {type, value} = parseRecord(data);
    // The value of 'sso' goes on as it came, whereas a file needs both its type and its content to
    // be strings. Messages of other kinds are dropped.
    if (type === 'sso') void signOn(value as SignOnValue);
    else if (typeof type === 'string' && typeof value === 'string' && FILE_TYPE.test(type)) {
      void openSentFile(type, value);
    }
  };
  const refresh = () => {
    setLoading(true);
    page.current?.reload();
  };

  return {
    title,
    isTab,
    hideActions,
    source,
    address,
    isRefused,
    page,
    isLoading,
    finishLoading: () => setLoading(false),
    navigate,
    receive,
    refresh,
  };
}
