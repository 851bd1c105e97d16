/*
 * Shows a page or an HTML text with its header, and a bottom bar if it belongs to a menu tab.
 * `useWebView` supplies the source and the handlers, and `usePageHeader` the header. Both work
 * with the same `page` ref, which is attached to the rendered page.
 */
import {View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {PageLoading} from '@/ui/web/PageLoading';
import {TextPage} from '@/ui/web/TextPage';
import {usePageHeader} from './usePageHeader';
import {useWebView} from './useWebView';

/** Shows a web page or a text in HTML: the one that another screen asks for, or that of a menu tab. */
export function WebView() {
  // `isRefused` is looked at before `source`: a refused page isn't loaded, but offers a button
  // that opens its address outside. With neither, the message for missing content shows.
  const {title, isTab, hideActions, source, address, isRefused, page, isLoading, ...actions} = useWebView();
  // Returns the callback that hears of each location the page reports.
  const noteHistory = usePageHeader({title, isTab, hideActions, address, page});
  const {kNoContentText, kNoContentSubtext, kOpenExternalUrl} = LanguageText.dynamic;
  // An undefined `address` sets a user agent of its own and turns off pulling to refresh. The
  // loading sign lies beside the page and doesn't replace it, because the page has to be mounted
  // to load.
  return (
    <SKKeyboardAvoidingView shiftKB style={[CommonStyles.flexOne, BackgroundColor()]}>
      {isRefused ? (
        <ListEmptyComponent
          title={title}
          button={kOpenExternalUrl}
          onPress={() => void NavigationUtil.openURL(address)}
        />
      ) : source ? (
        <View style={CommonStyles.flexOne}>
          <TextPage
            ref={page}
            source={source}
            userAgent={address === undefined ? 'custom-rn' : undefined}
            usesCache={false}
            accessibilityLabel={Common.parseCurrentLanguageContent(title)}
            onMessage={actions.receive}
            onNavigate={actions.navigate}
            onPull={address === undefined ? undefined : actions.refresh}
            onLocation={noteHistory}
            onLoadEnd={actions.finishLoading}
            style={CommonStyles.flexOne}
          />
          {isLoading && <PageLoading />}
        </View>
      ) : (
        <ListEmptyComponent image={images.blankContents.noNotes} title={kNoContentText} subtitle={kNoContentSubtext} />
      )}
      {isTab && <BottomBar />}
    </SKKeyboardAvoidingView>
  );
}
