/*
 * Turns one result of the companion into the card for the kind of thing it names. The kind follows
 * from which id is filled in, and the first match wins. Some cards receive just the id, while
 * guide entries, sessions and news are first looked up in the store here and draw nothing when
 * they are not found. All cards are given sizes that suit a row of them.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {phrase} from '@/core/language/LanguageText';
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
import {selNewsById, selSessionById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {OverviewSessionItem} from './OverviewSessionItem';
import {SuggestedAttendeeItem} from './SuggestedAttendeeItem';

/** Something of the event that the companion names. Nothing when the app doesn't hold it. */
export function CompanionCard({item}: {item: AIResultRecord}): ReactNode {
  // The order of the tests below matters when several ids are set: with guideid 5 and newsid 7 the
  // guide entry is shown. An id of 0 counts as absent.
  const {guideid, exhibitorid, sponsorid, speakerid, sessionid, productid, newsid, appuserid, qrid} = item;
  if (guideid) return <GuideCard id={guideid} />;
  if (exhibitorid) return <ExhibitorItem id={exhibitorid} type="grid" style={small} />;
  if (sponsorid) return <SponsorItem id={sponsorid} type="grid" style={small} />;
  if (speakerid) return <SpeakerCard id={speakerid} height={210} overlay />;
  if (sessionid) return <SessionCard id={sessionid} />;
  if (productid) return <ProductItem id={productid} style={small} />;
  if (newsid) return <NewsCard id={newsid} />;
  if (appuserid) return <SuggestedAttendeeItem appuserid={appuserid} />;
  // Only the presence of `qrid` matters; the code shown is the user's own, taken from the store.
  return qrid ? <CodeCard /> : null;
}

/**
 * A PDF entry is passed its own id as `expanded`, any other type 0. The press handler does
 * nothing, but is still supplied.
 */
function GuideCard({id}: {id: number}) {
  const entry = useAppSelector(state => state.appEvent.eventGuide.find(guide => guide.id === id));
  if (!entry) return null;
  return (
    <View style={styles.guide}>
      <GuideItems item={entry} alwaysOpenWeb expanded={entry.type === 'pdf' ? id : 0} onPress={() => undefined} />
    </View>
  );
}

/**
 * The selector takes the id in an object. The card appears once the store holds the session, since
 * the component is subscribed to it.
 */
function SessionCard({id}: {id: number}) {
  const session = useAppSelector(state => selSessionById(state, {id}));
  return session ? <OverviewSessionItem item={session} style={styles.large} /> : null;
}

function NewsCard({id}: {id: number}) {
  const news = useAppSelector(state => selNewsById(state, {id}));
  return news ? <NewsItem item={news} style={[CommonStyles.noMargin, styles.large]} /> : null;
}

/**
 * Copes with a missing user: the code is then undefined and the category an empty string. The
 * replacement evens out the spacing after commas, so 'A,B,  C' becomes 'A, B, C'.
 */
function CodeCard() {
  const user = useAppSelector(state => state.appUser.userInfo);
  return (
    <QRCard
      width={200}
      show
      title={phrase('kPersonalQRCode')}
      qr={user?.userqrstring}
      category={user?.usercategory_name?.replace(/,\s*/g, ', ') ?? ''}
    />
  );
}

/**
 * Shared by sessions, news and guide entries, so that they line up at one width.
 */
const LARGE = device.isTablet ? 400 : 300;

/**
 * For a guide entry, the extra width of two margins and the negative margins cancel out, so it
 * takes up exactly `LARGE` in the row.
 */
const styles = StyleSheet.create({
  small: {width: device.isTablet ? 280 : 140},
  large: {width: LARGE},
  // The entry brings margins of its own.
  guide: {width: LARGE + 2 * SKMargin.m12, marginHorizontal: -SKMargin.m12},
});

/**
 * Built once and shared by the three small cards. It must stand after `styles`, which it reads as
 * the module loads; the component reads it only when rendering.
 */
const small = [CommonStyles.noMargin, styles.small];
