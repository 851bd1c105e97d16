/*
 * Lets organisers look through sent and scheduled pushes, open or remove one, write a new one and
 * edit the announcement. useManageNotification holds both lists, their totals and the state of the
 * last request, and the chosen tab picks which of them is shown. The lists are fetched whenever
 * the screen gains focus and after a removal, and further entries follow as the user scrolls.
 * Removing goes from the action picker through a confirmation to the server, and only then is the
 * push's draft ended.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type AdminNotificationRecord} from '@/core/records/organiserRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {askFirst} from '@/core/ui/askFirst';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {endDeleted} from '@/state/appDrafts/drafts';
import {useAppSelector} from '@/state/hooks';
import {deleteNotificationFromAdminTool} from '@/state/operations/organiserOperations';
import {useActionHeader} from '@/ui/header/useActionHeader';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {showPicker} from '@/ui/pickers/showPicker';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {AdminPushCard} from './components/AdminPushCard';
import {AnnouncementEditor} from './components/AnnouncementEditor';
import {useManageNotification} from './useManageNotification';
import {newPush} from './usePushForm';

/**
 * These are positions in the segment's data, where 0 is the tab with all pushes. Reordering the
 * tabs means changing these numbers too.
 */
const SCHEDULED = 1;
const ANNOUNCE = 2;

/** The organisers' desk for pushes to attendees. */
export function NotificationManagement() {
  const {navigate} = useRootNavigation();
  const {width} = useWindowDimensions();
  const [tab, setTab] = useState(0);
  // What is left in pushes is only read; the two functions are taken out by name, so that
  // fetchNotifications can stand in the dependencies below.
  const {fetchNotifications, updateAnnouncement, ...pushes} = useManageNotification();

  // Runs on each focus and so also after coming back from composing. Without useCallback, the
  // effect would be a new one at each render and fetch again each time.
  useFocusEffect(useCallback(() => void fetchNotifications(), [fetchNotifications]));
  const {kPushNotifications, kNewPushNotification} = LanguageText.dynamic;
  const compose = () => navigate('SendPush');
  useActionHeader({
    text: kPushNotifications,
    icon: SKIconType.plus,
    action: kNewPushNotification,
    onPress: compose,
  });

  const isScheduled = tab === SCHEDULED;
  // The list and its total must come from the same tab, because paging compares the two.
  const shown = isScheduled ? pushes.scheduledNotifications : pushes.notifications;
  const total = isScheduled ? pushes.totalScheduledNotification : pushes.totalNotification;
  // isScheduled is that of the render in which the picker was opened, so the push is removed as
  // the kind it was listed as.
  const remove = async (push: AdminNotificationRecord) => {
    // If the deletion does not succeed, both the draft and the list stay as they are.
    if (!(await deleteNotificationFromAdminTool(push.batchno, isScheduled ? 'schedule' : 'normal'))) return;
    endDeleted(push, newPush, 'push');
    // Without an argument, as on focus, and not with an offset as in paging.
    void fetchNotifications();
  };
  // The wording differs by tab, since a scheduled push is cancelled and a sent one deleted, but
  // both end in remove.
  const confirmRemoval = (push: AdminNotificationRecord) => {
    const texts = LanguageText.dynamic;
    askFirst(
      {
        title: isScheduled ? texts.kCancelSchedule : texts.kDeleteNotification,
        subtitle: isScheduled ? texts.kCancelScheduleConfirmation : texts.kDeleteNotificationConfirmation,
        primary: isScheduled ? texts.kOk : texts.kDeleteText,
      },
      () => remove(push),
    );
  };
  const showActions = (push: AdminNotificationRecord) => {
    const {kViewText, kCancel, kDeleteText} = LanguageText.dynamic;
    // Without "as const", type would widen to string and no longer match a literal type.
    const removal = {id: 2, title: isScheduled ? kCancel : kDeleteText, type: 'destructive' as const};
    showPicker({
      data: [{id: 1, title: kViewText}, ...(push.status === 'cancelled' ? [] : [removal])],
      // The choice is carried out in the next frame and not within the picker's own callback. Any
      // id other than 1 leads to the removal, which is why a cancelled push offers only the view.
      onSelect: id =>
        requestAnimationFrame(() =>
          id === 1 ? navigate('NotificationDetails', {details: push}) : confirmRemoval(push),
        ),
    });
  };

  const {kAllPush, kScheduled, kAnnounce, kNotificationsText, kEmptySetAddedPlaceholder, kCheckBackLater} =
    LanguageText.dynamic;
  // AnnouncementEditor stays mounted on all tabs and is only told whether it is shown, so its
  // state outlasts a change of tab. The list has the tab as its key and is built anew instead,
  // which also starts it at the top. An empty list says so only when the outcome is "known"; with
  // "none" it shows as loading, and with anything else it offers a retry.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <ScrollableSegment
        data={[kAllPush, kScheduled, kAnnounce]}
        selectedIndex={tab}
        customWidth={width / 3}
        textAligin="center"
        onPress={index => {
          // Must come before setTab, because a layout animation applies to the next layout change.
          LayoutAnimationUtil.animateLinear();
          setTab(index);
        }}
      />
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <AnnouncementEditor isShown={tab === ANNOUNCE} saved={pushes.announcement} onSave={updateAnnouncement} />
        {tab !== ANNOUNCE && (
          <>
            <RecyclingList
              key={tab}
              data={shown}
              keyExtractor={({id, notificationid}) => `${notificationid ?? id}`}
              renderItem={({item}) => <AdminPushCard item={item} onMore={() => showActions(item)} />}
              ListHeaderComponent={isScheduled ? <DeliveryZone /> : undefined}
              ListEmptyComponent={
                pushes.outcome === 'known' ? (
                  <ListEmptyComponent
                    image={images.blankContents.noNotifications}
                    {...Common.composeNotFoundText(kNotificationsText, kEmptySetAddedPlaceholder, kCheckBackLater)}
                  />
                ) : (
                  <NoAnswer
                    loading={pushes.outcome === 'none'}
                    image={images.blankContents.noNotifications}
                    onRetry={() => void fetchNotifications()}
                  />
                )
              }
              endOnlyAfterScroll
              onEndReachedThreshold={0.3}
              onEndReached={() => {
                // The number already shown is passed on as the offset: with 20 of 45 on the
                // screen, it asks from 20. At 45 it asks no more.
                if (shown.length < total) void fetchNotifications(shown.length);
              }}
              showsVerticalScrollIndicator={false}
              refreshControl={<AppRefreshControl onRefresh={() => void fetchNotifications()} />}
            />
            <SKButton text={kNewPushNotification} icon={SKIconType.plus} onPress={compose} style={styles.button} />
          </>
        )}
      </View>
    </SafeAreaView>
  );
}

/** Scheduled pushes go by the event's clocks. */
function DeliveryZone() {
  // The event may not be loaded or may have no time zone; then the line with the zone is left out
  // and only the notice remains.
  const zone = useAppSelector(state => state.appEvent.eventInfo?.eventtimezone);
  return (
    <View
      style={[
        CommonStyles.borderRadiusStandard,
        styles.zone,
        BackgroundColor(SKColors.deepSaffron, 0.2),
        BorderColor(SKColors.deepSaffron),
      ]}
    >
      {!!zone && (
        <SKTextLabel
          text={`${zone} (${Common.getTimezoneShortName(zone)})`}
          fontType="medium"
          fontSize={SKFontSize.size14}
        />
      )}
      <SKTextLabel text={LanguageText.dynamic.kScheduledNotificationsDeliver} fontSize={SKFontSize.size12} />
    </View>
  );
}

const styles = StyleSheet.create({
  button: {margin: SKMargin.m12},
  zone: {margin: SKMargin.m12, marginBottom: 0, padding: SKMargin.m12, borderWidth: 1},
});
