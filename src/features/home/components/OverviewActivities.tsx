/*
 * Shows the unread notifications as a deck of cards under a header. CustomScroll asks renderItem
 * for the card at each depth, 0 being the top one, and reports each swipe, which moves the
 * position in the list on by one.
 */
import {useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {NotificationItem} from '@/features/content/components/NotificationItem';
import {useNotifications} from '@/features/content/useNotifications';
import {selUnreadNotifications} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {CustomScroll} from './CustomScroll';
import {OverviewHeader} from './OverviewHeader';

/** What the user has not read yet, as a deck that starts anew after its last card. */
export function OverviewActivities() {
  const unread = useAppSelector(selUnreadNotifications);
  const {showDetails, onPressRedirect} = useNotifications();
  const [swiped, setSwiped] = useState(0);
  if (!unread.length) return null;
  // The list can shrink below the count, and the last swipe reaches its length. With 3 unread, a
  // count of 3 gives position 0, and the next swipe stores 1.
  const position = swiped < unread.length ? swiped : 0;
  return (
    <>
      <OverviewHeader text={LanguageText.dynamic.kActivities} />
      <CustomScroll
        onSwipe={() => setSwiped(position + 1)}
        renderItem={depth => {
          // Past the end there is no item and no card: with 3 unread at position 2, depth 1 asks
          // for index 3.
          const item = unread.at(position + depth);
          return (
            item && (
              <NotificationItem
                key={item.notificationid}
                type="activity"
                item={item}
                onPress={showDetails}
                onPressRedirect={onPressRedirect}
                style={depth > 0 && BackgroundColor(SKColors.grey10)}
              />
            )
          );
        }}
      />
    </>
  );
}
