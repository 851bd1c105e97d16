/*
 * Chooses between three results: the networking card for users who don't take part, nothing when
 * there are no suggestions, and otherwise a heading over a strip of suggested people. Each item
 * gets just the person's id.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {selOverviewSuggestedContacts, selUserNetworkingState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {NetworkingCard} from './NetworkingCard';
import {OverviewHeader} from './OverviewHeader';
import {strip} from './stripSizes';
import {SuggestedAttendeeItem} from './SuggestedAttendeeItem';

/** People whom the user may want to meet, or the invitation to take part in that. */
export function OverviewSuggested({actionViewAll}: {actionViewAll: (params?: object) => void}) {
  const isNetworking = useAppSelector(selUserNetworkingState);
  const contacts = useAppSelector(selOverviewSuggestedContacts);
  // Tested before the contacts, so that the invitation also appears when the list of suggestions
  // is empty.
  if (!isNetworking) return <NetworkingCard />;
  if (!contacts.length) return null;
  // The call is wrapped to open the full list at its 'suggested' segment; passing actionViewAll
  // itself would leave that choice out.
  return (
    <>
      <OverviewHeader
        text={LanguageText.dynamic.kSuggestedContactsText}
        onPress={() => actionViewAll({segment: 'suggested'})}
      />
      <HorizontalScrollView contentContainerStyle={strip}>
        {contacts.map(({appuserid}) => (
          <SuggestedAttendeeItem key={appuserid} appuserid={appuserid} />
        ))}
      </HorizontalScrollView>
    </>
  );
}
