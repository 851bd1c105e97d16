/*
 * Shows the sponsor directory, whole or cut down to the user's bookmarks. The store says which
 * sponsors are bookmarked and whether they are grouped, and useSponsorInfo turns both into one
 * list in which headings and sponsors are mixed. CompanyDirectory draws that list with the helpers
 * below, which tell the two kinds of row apart by the header field.
 */
import {type RefObject, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {getBookmarkTypeIdsForType} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fetchSponsors} from '@/state/operations/refreshCompanies';
import {type CardForm} from './components/CompanyCard';
import {CompanyDirectory} from './components/CompanyDirectory';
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
/**
 * A category and a sponsor can have the same id within one list: for id 5 the heading gets
 * "category5" and the sponsor "5", so the keys stay apart.
 */
const keyOf = ({header, id}: SponsorListRowRecord) => `${header ? 'category' : ''}${id}`;
/**
 * The later style wins, so in list form a heading takes the wider margin and lines up with the
 * rows.
 */
const renderCard = (row: SponsorListRowRecord, form: CardForm) =>
  row.header ? (
    <SponsorTag
      category_details={row.category_details}
      parentBGcolor={SKColors.grey50}
      style={[styles.heading, form === 'list' && CommonStyles.marginHorizontal12]}
    />
  ) : (
    <SponsorItem item={row.item} type={form} showBookmark />
  );
/**
 * The strip knows ids alone, so the item is given an id here instead of a row.
 */
const renderFeatured = (id: number) => <SponsorItem key={id} id={id} type="recommend" />;

/** The sponsor directory. */
export function SponsorUI({title = '', isBookmarkOnly = false, refList}: SponsorUIProps) {
  // Without a restriction this is undefined, which is not the same as a user's empty set of
  // bookmarks.
  const bookmarked = useAppSelector(state =>
    isBookmarkOnly ? getBookmarkTypeIdsForType(state, {type: 'sponsor'}) : undefined,
  );
  // Grouping is the default: missing settings or a missing group_sponsors fall back to true, while
  // 0 or false turn it off.
  const isGrouped = useAppSelector(state => Boolean(selEventSettings(state)?.custom_settings.group_sponsors ?? true));
  const info = useSponsorInfo(bookmarked, isGrouped);
  // Once there was something to look through, the search stays, so that it can be cleared.
  const [hasHeader, setHasHeader] = useState(false);
  // Setting state during render makes React render again at once; the check of hasHeader keeps
  // that from repeating.
  if (!hasHeader && info.result.length) setHasHeader(true);

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <CompanyDirectory
        type="sponsor"
        title={title}
        info={info}
        hasHeader={hasHeader}
        keyOf={keyOf}
        isHeading={isHeading}
        renderCard={renderCard}
        renderFeatured={renderFeatured}
        refList={refList}
        fetch={fetchSponsors}
        placeholder={LanguageText.dynamic.kSearchByName}
        onSearch={info.searchSponsor}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {marginHorizontal: SKMargin.m8, marginTop: SKMargin.m4, marginBottom: SKMargin.m8},
});
