/*
 * Asks the store whether the user has access to a menu entry. If not, it hides the navigation
 * header and lays a notice over the screen, whose button goes back; otherwise it draws nothing.
 */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selHasPollFeature, selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {ListEmptyComponent} from './ListEmptyComponent';

/** Covers a screen whose menu entry the user may not open. It stands last in the screen's content. */
export function AccessDenied({menu, tabid}: {menu: string; tabid?: number}) {
  const {goBack, showHeader} = useRootNavigation();
  // The entry 'polls' depends on a feature, any other on the user's menu access; both selectors
  // take the same arguments.
  const select = menu === 'polls' ? selHasPollFeature : selMenuUserAccess;
  const isDenied = useAppSelector(state => !select(state, {menu, apptabid: tabid}));

  useEffect(() => {
    if (isDenied) showHeader(false);
  }, [isDenied, showHeader]);

  // This return comes after the hooks, since React needs them to run in the same order on each
  // render.
  if (!isDenied) return null;
  const {kAccessDenied, kAccessDeniedDesc, kAccessUnderstand} = LanguageText.dynamic;
  return (
    <View style={[StyleSheet.absoluteFill, BackgroundColor(SKColors.grey50)]}>
      <ListEmptyComponent
        image={images.blankContents.noAccess}
        title={kAccessDenied}
        subtitle={kAccessDeniedDesc}
        button={kAccessUnderstand}
        onPress={goBack}
      />
    </View>
  );
}
