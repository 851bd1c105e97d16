/*
 * Joins the exhibitor linked to the user with the card templates, and draws one card per template
 * at the width that CardList measures.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {CardList} from './components/CardList';
import {ExhibitorCard} from './components/ExhibitorCard';
import {exhibitorCardTemplates} from './promotionCards';

/** Cards with which a company invites to its booth. */
export function PromoteExhibitor() {
  // A user without a linked exhibitor gets the id 0. As long as useLiveRow yields no row, the list
  // shows its text but no cards.
  const id = useAppSelector(state => selUserInfo(state)?.exhibitoridfk) ?? 0;
  const exhibitor = useLiveRow(ExhibitorModel, id);
  return (
    <CardList text={LanguageText.dynamic.kPromoteExhibitorDesc}>
      {side =>
        exhibitor &&
        exhibitorCardTemplates.map((_template, place) => (
          <ExhibitorCard key={place} place={place} side={side} exhibitor={exhibitor} />
        ))
      }
    </CardList>
  );
}
