import {type RefObject, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {getBookmarkTypeIdsForType} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchSponsors} from '@/state/operations/refreshCompanies';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {noCompanies, refreshTime} from './companyTexts';
import {type CardForm} from './components/CompanyCard';
import {DirectoryHeader} from './components/DirectoryHeader';
import {DirectoryList} from './components/DirectoryList';
import {type ListHeaderAction} from './components/ExhibitorListHeader';
import {SponsorItem} from './components/SponsorItem';
import {SponsorTag} from './components/SponsorTag';
import {type SponsorListRowRecord} from './sponsorRows';
import {useSponsorInfo} from './useSponsorInfo';

type SponsorUIProps = {
  title?: string;
  /** Lists the user's bookmarks alone. */
  isBookmarkOnly?: boolean;
  refList?: RefObject<unknown>;
};

const isHeading = ({header}: SponsorListRowRecord) => Boolean(header);
const keyOf = ({header, id}: SponsorListRowRecord) => `${header ? 'category' : ''}${id}`;
const renderCard = (row: SponsorListRowRecord, form: CardForm) =>
  row.header ? (
    <SponsorTag
      category_details={row.category_details}
      parentBGcolor={SKColors.grey50}
      style={[styles.heading, form === 'list' && styles.overRows]}
    />
  ) : (
    <SponsorItem item={row.item} type={form} showBookmark />
  );
const renderFeatured = (id: number) => <SponsorItem key={id} id={id} type="recommend" />;

/** The sponsor directory. */
export function SponsorUI({title = '', isBookmarkOnly = false, refList}: SponsorUIProps) {
  const {navigate} = useRootNavigation();
  const bookmarked = useAppSelector(state =>
    isBookmarkOnly ? getBookmarkTypeIdsForType(state, {type: 'sponsor'}) : undefined,
  );
  const isGrouped = useAppSelector(state => Boolean(selEventSettings(state)?.custom_settings.group_sponsors ?? true));
  const {result, filterList, filterCount, searched, searchSponsor, recommended} = useSponsorInfo(bookmarked, isGrouped);
  const [isList, setList] = useState(false);
  // Once there was something to look through, the search stays, so that it can be cleared.
  const [hasHeader, setHeader] = useState(false);
  if (!hasHeader && result.length) setHeader(true);
  useFetchOnFocus(fetchSponsors);

  const act = (action: ListHeaderAction) => {
    if (action === 'filter') navigate('Common', {screen: 'AppFilter', params: {type: 'sponsor'}});
    else setList(action === 'list');
  };
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <DirectoryList
        empty={noCompanies(title)}
        rows={result}
        keyOf={keyOf}
        isHeading={isHeading}
        renderCard={renderCard}
        isList={isList}
        wish={[filterCount, searched].join()}
        refList={refList}
        refreshTime={refreshTime(result)}
        style={result.length ? clearOfButton.aboveBar : undefined}
        onRefresh={() => void fetchSponsors()}
        header={
          hasHeader ? (
            <DirectoryHeader
              title={title}
              showFilter={filterList.length > 0}
              selectedIndex={isList ? 1 : 0}
              filterBadge={filterCount}
              onPress={act}
              placeholder={LanguageText.dynamic.kSearchByName}
              searched={searched}
              onSearch={searchSponsor}
              recommended={filterCount || searched ? undefined : recommended}
              renderFeatured={renderFeatured}
            />
          ) : null
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {marginHorizontal: SKMargin.m8, marginTop: SKMargin.m4, marginBottom: SKMargin.m8},
  overRows: {marginHorizontal: SKMargin.m12},
});
