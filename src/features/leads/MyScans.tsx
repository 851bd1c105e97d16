/*
 * Lists the user's scans straight from the store, with a header button that offers to export them.
 * Opening the screen loads them through useLoaded, and pulling down or retrying calls its refresh;
 * the rows change when the store does.
 */
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {exportScan} from '@/features/profile/exportScan';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {ScanRow} from './components/ScanRow';
import {showExportOptions} from './showExportOptions';

/** Whom and what the user has scanned, and who has scanned the user. */
export function MyScans() {
  const scans = useAppSelector(state => state.appUser.scanData.scans);
  // isKnown separates "there are no scans" from "nobody has told us yet", which look the same in
  // an empty array.
  const {isKnown, isLoading, refresh} = useLoaded(fetchMyScans);

  const {kMyScansTitleText, kMyQRScans, kNoScanFound} = LanguageText.dynamic;
  // Decides both the export button and the line with the count, so an empty list offers nothing to
  // export and never shows a count of 0.
  const hasScans = scans.length > 0;
  // The options are opened with exportScan as a function; it is not called here.
  useHeader({
    text: kMyScansTitleText,
    right: hasScans && NavButtonType.Save,
    actions: {[NavButtonType.Save]: () => showExportOptions(exportScan)},
  });

  // The empty part has two faces. Once the answer is known, it says that no scan was found; before
  // that, NoAnswer shows the loading or lets the user try again, so a failed request is not
  // mistaken for an empty list. The id is turned into a string because the list wants string keys.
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
