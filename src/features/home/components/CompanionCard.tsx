import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type AIResultRecord} from '@/core/records/deviceRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SpeakerCard} from '@/features/agenda/components/SpeakerCard';
import {GuideItems} from '@/features/content/components/GuideItems';
import {NewsItem} from '@/features/content/components/NewsItem';
import {ExhibitorItem} from '@/features/exhibitors/components/ExhibitorItem';
import {ProductItem} from '@/features/exhibitors/components/ProductItem';
import {SponsorItem} from '@/features/exhibitors/components/SponsorItem';
import {QRCard} from '@/features/profile/components/QRCard';
import {device} from '@/platform/device';
import {selSessionById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {OverviewSessionItem} from './OverviewSessionItem';
import {SuggestedAttendeeItem} from './SuggestedAttendeeItem';

const openExhibitor = (id: number) => Events.trigger(EventNames.OpenExhibitorProfile, id);
const openSponsor = (id: number) => NavigationUtil.navigate('SponsorDetails', {id});

/** Something of the event that the companion names. Nothing when the app doesn't hold it. */
export function CompanionCard({item}: {item: AIResultRecord}): ReactNode {
  const {guideid, exhibitorid, sponsorid, speakerid, sessionid, productid, newsid, appuserid, qrid} = item;
  if (guideid) return <GuideCard id={guideid} />;
  if (exhibitorid) return <ExhibitorItem id={exhibitorid} type="grid" onPress={openExhibitor} style={small} />;
  if (sponsorid) return <SponsorItem id={sponsorid} type="grid" onPress={openSponsor} style={small} />;
  if (speakerid) return <SpeakerCard id={speakerid} height={210} overlay />;
  if (sessionid) return <SessionCard id={sessionid} />;
  if (productid) return <ProductItem id={productid} style={small} />;
  if (newsid) return <NewsCard id={newsid} />;
  if (appuserid) return <SuggestedAttendeeItem appuserid={appuserid} />;
  return qrid ? <CodeCard /> : null;
}

function GuideCard({id}: {id: number}) {
  const entry = useAppSelector(state => state.appEvent.eventGuide.find(guide => guide.id === id));
  if (!entry) return null;
  return (
    <View style={styles.guide}>
      <GuideItems item={entry} alwaysOpenWeb expanded={entry.type === 'pdf' ? id : 0} onPress={() => undefined} />
    </View>
  );
}

function SessionCard({id}: {id: number}) {
  const session = useAppSelector(state => selSessionById(state, {id}));
  if (!session) return null;
  return (
    <OverviewSessionItem item={session} openDetails={({sessionid}) => enterSession(sessionid)} style={styles.large} />
  );
}

function NewsCard({id}: {id: number}) {
  const lists = useAppSelector(state => state.appOther.newsList);
  const apptabid = Object.keys(lists)
    .sort((one, other) => Number(one) - Number(other))
    .find(tab => lists[tab]?.some(({newsid}) => newsid === id));
  const news = apptabid && lists[apptabid]?.find(({newsid}) => newsid === id);
  if (!news) return null;
  return (
    <NewsItem
      item={news}
      onPress={newsid => NavigationUtil.navigate('NewsDetail', {apptabid, id: newsid})}
      style={[CommonStyles.noMargin, styles.large]}
    />
  );
}

function CodeCard() {
  const user = useAppSelector(state => state.appUser.userInfo);
  const {kPersonal, kQRCodeText} = LanguageText.dynamic;
  return (
    <QRCard
      width={200}
      show
      title={`${kPersonal} ${kQRCodeText}`}
      qr={user?.userqrstring}
      category={user?.usercategory_name?.replace(/,\s*/g, ', ') ?? ''}
    />
  );
}

const LARGE = device.isTablet ? 400 : 300;

const styles = StyleSheet.create({
  small: {width: device.isTablet ? 280 : 140},
  large: {width: LARGE},
  // The entry brings margins of its own.
  guide: {width: LARGE + 2 * SKMargin.m12, marginHorizontal: -SKMargin.m12},
});

const small = [CommonStyles.noMargin, styles.small];
