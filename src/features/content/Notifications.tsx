/*
 * Lists the user's notifications from the store and loads them through `useLoaded`. The same
 * `refresh` serves the pull on the list and the retry after a failed load. What happens on a
 * press, on a redirect and on reading all lies in `useNotifications`, whose functions go to the
 * rows and the header.
 */
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor} from '@/core/theme/SKColors';
import {fetchUserNotifications} from '@/state/appUser/appUserThunks';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {HeaderAction} from '@/ui/header/HeaderAction';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {NotificationItem} from './components/NotificationItem';
import {useNotifications} from './useNotifications';

/** What has happened around the user, newest first. */
export function Notifications() {
  // Shown in the order of the store; nothing is sorted here. Whatever keeps newest first has to do
  // so before this point.
  const notifications = useAppSelector(state => state.appUser.notifications);
  const {showDetails, readAction, onPressRedirect} = useNotifications();

  // A failure shows only while the list is empty. Notifications that are already in the store stay
  // visible when a later load fails, and the user isn't told that they may be out of date.
  const {hasFailed, refresh} = useLoaded(fetchUserNotifications);
  const {kNotificationsText, kReadAllText, kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  // The button at the right is an element of its own with its own press handler, so no `actions`
  // are needed for it.
  useHeader({
    text: kNotificationsText,
    left: NavButtonType.Cross,
    right: <HeaderAction text={kReadAllText} onPress={() => void readAction(0)} />,
  });

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, CommonStyles.narrow, BackgroundColor()]}>
      <RecyclingList
        data={notifications}
        keepsPlace
        keyExtractor={({notificationid}) => `${notificationid}`}
        renderItem={({item}) => (
          <NotificationItem item={item} onPress={showDetails} onPressRedirect={onPressRedirect} />
        )}
        ListEmptyComponent={
          hasFailed ? (
            <NoAnswer image={images.blankContents.noNotifications} onRetry={() => void refresh()} />
          ) : (
            <ListEmptyComponent
              image={images.blankContents.noNotifications}
              {...Common.composeNotFoundText(kNotificationsText, kEmptySetAddedPlaceholder, kCheckBackLater)}
            />
          )
        }
        showsVerticalScrollIndicator={false}
        refreshControl={<AppRefreshControl onRefresh={() => void refresh()} />}
      />
    </SafeAreaView>
  );
}
