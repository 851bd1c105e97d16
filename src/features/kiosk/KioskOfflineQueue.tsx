/*
 * Shows the check-ins that still wait in the store and lets the staff send them by hand. The list
 * draws straight from a selector, and the screen removes no row itself: what is left after sending
 * shows through the next value of that selector. The button starts the queue operation, waits for
 * its result and then reports success or failure in an alert. Heading and button appear only while
 * something waits.
 */
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {useConnected} from '@/core/http/useConnected';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {showAlert} from '@/core/ui/showAlert';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {selWaitingCheckins} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {executeAttendeeCheckinQueue} from '@/state/operations/checkinOperations';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {QueuedCheckin} from './components/QueuedCheckin';

/** Check-ins that were made without a network, until the staff sends them. */
export function KioskOfflineQueue() {
  // This one value feeds the rows, the number in the pill and the checks for an empty queue, so
  // they agree in every render.
  const queue = useAppSelector(selWaitingCheckins);
  const isConnected = useConnected();
  // The button hands its work to runAlone and takes its loader from isRunning, so both have to
  // come from the same call of the hook.
  const {isRunning, runAlone} = useOneAtATime();
  const texts = LanguageText.dynamic;

  // The alert must come after the await, since its text depends on the result. A true result
  // reports a completed sync, a false one the general message that something went wrong.
  const send = async () => {
    const isSent = await executeAttendeeCheckinQueue();
    const desc = isSent ? texts.kSyncCompletedSuccessfully : texts.kSomethingWentWrongMsg;
    showAlert({title: texts.kInformationText, desc, primary: texts.kOk}, true, true);
  };

  // A row's key joins the attendee's id and the time of the check-in, so two waiting check-ins of
  // one person at different times stay separate rows. Without a connection the button remains
  // visible but disabled, which still tells the staff that there is something to send. An empty
  // queue leaves just the placeholder of the list.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow, CommonStyles.paddingHorizontal16]}>
        <RecyclingList
          data={queue}
          keyExtractor={({appuserid, checkintime}) => `${appuserid}-${checkintime}`}
          renderItem={({item}) => <QueuedCheckin {...item} />}
          showsVerticalScrollIndicator={false}
          ListHeaderComponent={
            queue.length ? (
              <View style={styles.head}>
                <View style={[CommonStyles.row, styles.title]}>
                  <SKTextLabel
                    text={texts.kOfflineCheckinQueue}
                    fontType="bold"
                    fontSize={SKFontSize.size18}
                    accessibilityRole="header"
                    style={styles.shrink}
                  />
                  <View style={[styles.pill, BackgroundColor(SKColors.orange100)]}>
                    <SKTextLabel
                      text={`${queue.length} ${texts.kPendingText.toLowerCase()}`}
                      fontSize={SKFontSize.size12}
                      color={SKColors.blackNoChange}
                    />
                  </View>
                </View>
                <SKTextLabel
                  text={texts.kOfflineCheckinQueueDesc}
                  fontSize={SKFontSize.size14}
                  color={SKColors.grey400}
                />
              </View>
            ) : undefined
          }
          ListEmptyComponent={<ListEmptyComponent image={images.blankContents.noNotes} title={texts.kNoDataFound} />}
        />
        {queue.length > 0 && (
          <SKButton
            text={texts.kSyncNow}
            showLoader={isRunning}
            disabled={!isConnected}
            onPress={() => void runAlone(send)}
            style={CommonStyles.marginVertical12}
          />
        )}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  head: {gap: SKMargin.m8, paddingVertical: SKMargin.m16},
  title: {gap: SKMargin.m8},
  shrink: {flexShrink: 1},
  pill: {paddingHorizontal: SKMargin.m8, paddingVertical: SKMargin.m4, borderRadius: 12},
});
