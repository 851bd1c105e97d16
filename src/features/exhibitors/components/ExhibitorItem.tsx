/*
 * Draws an exhibitor's card either from a row the caller already has or from an id alone. With an
 * id, StoredExhibitor first looks the row up; both ways end in ExhibitorCard, which maps the row's
 * fields onto the general CompanyCard. Being memoized, the item skips rendering while its props
 * stay the same, so callers gain from passing a stable onPress and style.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {memo} from '@/core/theme/memo';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {type ExhibitorRow, useListedExhibitor} from '../useExhibitorList';
import {BoothTag} from './BoothTag';
import {type CardForm, CompanyCard} from './CompanyCard';

type CardProps = {
  type: CardForm;
  showBookmark?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Takes the place of opening the exhibitor's page. */
  onPress?: (exhibitorid: number) => void;
};

/** Without the row itself the card follows the stored one with the id. */
type ExhibitorItemProps = CardProps & ({item: ExhibitorRow; id?: undefined} | {item?: undefined; id: number});

/**
 * The default for onPress. It triggers an event instead of navigating, so the card needs no
 * knowledge of the page.
 */
const openPage = (id: number) => Events.trigger(EventNames.OpenExhibitorProfile, id);

/** An exhibitor in a list; nothing when it is gone or no longer active. */
export const ExhibitorItem = memo(function ExhibitorItem({item, id, ...card}: ExhibitorItemProps) {
  return item ? <ExhibitorCard item={item} {...card} /> : <StoredExhibitor id={id} {...card} />;
});

/**
 * A component of its own because a hook may not be called conditionally: cards that already have
 * their row do without the lookup.
 */
function StoredExhibitor({id, ...card}: CardProps & {id: number}) {
  const item = useListedExhibitor(id);
  return item ? <ExhibitorCard item={item} {...card} /> : null;
}

function ExhibitorCard({
  item,
  type,
  showBookmark = false,
  style,
  onPress = openPage,
}: CardProps & {item: ExhibitorRow}) {
  const {exhibitorid, name, industry, booth, profileimage, bannerimage, isactive} = item;
  // Checked here, where both ways meet, so that a row handed in directly is held to the same rule
  // as a stored one.
  if (!isactive) return null;
  return (
    <CompanyCard
      id={exhibitorid}
      type={type}
      name={name}
      logo={profileimage}
      banner={bannerimage}
      details={
        industry ? (
          <SKTextLabel
            text={industry}
            shouldParse
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
            numberOfLines={1}
          />
        ) : undefined
      }
      mark={<BoothTag booth={booth} />}
      bookmark={showBookmark && <BookmarkButton type="exhibitor" typeid={exhibitorid} />}
      style={style}
      onPress={() => onPress(exhibitorid)}
    />
  );
}
