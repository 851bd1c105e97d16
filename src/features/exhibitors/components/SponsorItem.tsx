/*
 * Shows a sponsor as a company card, either from a row that the caller already has or from the
 * stored row with an id. SponsorItem picks the way, StoredSponsor looks the row up, and both end
 * in SponsorCard, which leaves out inactive sponsors and places the tag according to the form of
 * the card.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {useLiveRow} from '@/core/storage/liveRows';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {memo} from '@/core/theme/memo';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {type SponsorRow} from '../useSponsorList';
import {type CardForm, CompanyCard} from './CompanyCard';
import {SponsorTag} from './SponsorTag';

type CardProps = {
  type: CardForm;
  showBookmark?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Takes the place of opening the sponsor's page. */
  onPress?: (sponsorid: number) => void;
};

/** Without the row itself the card follows the stored one with the id. */
type SponsorItemProps = CardProps & ({item: SponsorRow; id?: undefined} | {item?: undefined; id: number});

const openPage = (id: number) => NavigationUtil.navigate('SponsorDetails', {id});

/** A sponsor in a list; nothing when it is gone or no longer active. */
export const SponsorItem = memo(function SponsorItem({item, id, ...card}: SponsorItemProps) {
  // A given row wins, and the id is used only without one. The lookup sits in a component of its
  // own because a hook must not be called conditionally.
  return item ? <SponsorCard item={item} {...card} /> : <StoredSponsor id={id} {...card} />;
});

function StoredSponsor({id, ...card}: CardProps & {id: number}) {
  const item = useLiveRow(SponsorModel, id);
  return item ? <SponsorCard item={item} {...card} /> : null;
}

/**
 * A given onPress replaces the navigation entirely and receives the sponsor's id.
 */
function SponsorCard({item, type, showBookmark = false, style, onPress = openPage}: CardProps & {item: SponsorRow}) {
  const {sponsorid, name, logoimgpath, bannerimage, category_details, isactive} = item;
  if (!isactive) return null;
  const tag = <SponsorTag category_details={category_details} numberOfLines={1} />;
  // The tag appears once: as the mark of a "recommend" card, and among the details of every other
  // form. The slot that isn't used gets false.
  const isBanner = type === 'recommend';
  return (
    <CompanyCard
      id={sponsorid}
      type={type}
      name={name}
      logo={logoimgpath}
      banner={bannerimage}
      details={!isBanner && tag}
      mark={isBanner && tag}
      bookmark={showBookmark && <BookmarkButton type="sponsor" typeid={sponsorid} />}
      style={style}
      onPress={() => onPress(sponsorid)}
    />
  );
}
