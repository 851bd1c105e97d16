import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKMargin} from '@/core/theme/sizes';
import {selOverviewSuggestedContacts, selUserNetworkingState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {NetworkingCard} from './NetworkingCard';
import {OverviewHeader} from './OverviewHeader';
import {SuggestedAttendeeItem} from './SuggestedAttendeeItem';

/** People whom the user may want to meet, or the invitation to take part in that. */
export function OverviewSuggested({actionViewAll}: {actionViewAll: (params?: object) => void}) {
  const isNetworking = useAppSelector(selUserNetworkingState);
  const contacts = useAppSelector(selOverviewSuggestedContacts);
  if (!isNetworking) return <NetworkingCard />;
  if (!contacts.length) return null;
  return (
    <>
      <OverviewHeader
        text={LanguageText.dynamic.kSuggestedContactsText}
        onPress={() => actionViewAll({segment: 'suggested'})}
      />
      <HorizontalScrollView contentContainerStyle={styles.strip}>
        {contacts.map(({appuserid}) => (
          <SuggestedAttendeeItem key={appuserid} appuserid={appuserid} />
        ))}
      </HorizontalScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  strip: {gap: SKMargin.m12, paddingHorizontal: SKMargin.m12, paddingBottom: SKMargin.m4},
});
