import {useEffectEvent, useLayoutEffect} from 'react';
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useQRInfo} from '@/features/profile/useQRInfo';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {ScanRow} from './components/ScanRow';
import {showExportOptions} from './showExportOptions';

/** Whom and what the user has scanned, and who has scanned the user. */
export function MyScans() {
  const {setHeader} = useRootNavigation();
  const {exportScan} = useQRInfo();
  const scans = useAppSelector(state => state.appUser.scanData.scans);
  const {isKnown, isLoading, refresh} = useLoaded(fetchMyScans);

  const {kMyScansTitleText, kMyQRScans, kNoScanFound} = LanguageText.dynamic;
  const hasScans = scans.length > 0;
  const press = useEffectEvent((button: NavButtonType) => {
    if (button !== NavButtonType.Save) return false;
    showExportOptions(exportScan);
    return true;
  });
  useLayoutEffect(() => {
    const right = hasScans ? NavButtonType.Save : NavButtonType.None;
    setHeader(navBarWithProps({text: kMyScansTitleText, right, onPress: button => press(button)}));
  }, [setHeader, kMyScansTitleText, hasScans]);

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <RecyclingList
          data={scans}
          keyExtractor={({id}) => `${id}`}
          renderItem={({item}) => <ScanRow scan={item} />}
          refreshControl={<AppRefreshControl onRefresh={() => void refresh()} />}
          contentContainerStyle={CommonStyles.paddingHorizontal12}
          ListHeaderComponent={
            hasScans ? (
              <SKTextLabel
                text={`${kMyQRScans} (${scans.length})`}
                fontSize={SKFontSize.size16}
                color={SKColors.grey400}
                style={CommonStyles.marginVertical12}
              />
            ) : undefined
          }
          ListEmptyComponent={
            isKnown ? (
              <ListEmptyComponent
                title={kMyScansTitleText}
                subtitle={kNoScanFound}
                image={images.blankContents.noUsers}
              />
            ) : (
              <NoAnswer loading={isLoading} image={images.blankContents.noUsers} onRetry={() => void refresh()} />
            )
          }
        />
      </View>
    </View>
  );
}
