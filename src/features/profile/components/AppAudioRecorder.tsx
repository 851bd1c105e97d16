/*
 * Shows a sheet to play, record, save or remove one short audio clip. The clip's state lives in
 * useAudioClip; this component turns it into buttons and a progress bar, and hands the outcome to
 * the callbacks of the caller. The lower right button depends on what there is: saving is offered
 * when no clip is stored, when a new one exists or while recording, and otherwise removing, if
 * onRemove is given. Without canRecord, both the record button and the lower row are left out.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {askFirst} from '@/core/ui/askFirst';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {Spinner} from '@/core/ui/Spinner';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {showPermission} from '@/ui/permissions/showPermission';
import {Sheet} from '@/ui/popups/Sheet';
import {AudioPlayState, useAudioClip} from '../useAudioClip';

export type AppAudioRecorderProps = {
  /** Seconds. */
  maxDuration?: number;
  /** Without it the sheet only plays. */
  canRecord?: boolean;
  /** The clip that is already saved: a path on the server. */
  audioRemoteUrl?: string;
  /** Gets the local address of the new recording, or nothing when there is none. With false the sheet keeps it open. */
  onPress?: (address?: string) => unknown;
  /** Removes the saved clip from where it is kept, and tells whether it has gone. Without it none can be removed. */
  onRemove?: () => Promise<boolean>;
  /** Given by the overlay stack. */
  modalId?: string;
};

/** The sheet of `showAudioRecorder`. */
export function AppAudioRecorder({
  maxDuration = 15,
  canRecord = true,
  audioRemoteUrl,
  onPress,
  onRemove,
  modalId,
}: AppAudioRecorderProps) {
  const texts = LanguageText.dynamic;
  const clip = useAudioClip(maxDuration, audioRemoteUrl);
  const {address, isRecording, playState, position, duration} = clip;
  // Recorded and stored clips are treated alike here: an address is enough to offer playing and to
  // change the title.
  const hasClip = Boolean(address);
  const isPlaying = playState === AudioPlayState.playing;
  const {runAlone} = useOneAtATime();
  const close = () => ScreenOverlayManager.close(modalId);

  // Recording, finishing, saving and removing all go through the same runAlone, because they
  // change the same clip and must not overlap. Reset and playing are called directly.
  const once = (run: () => Promise<void>) => () => runAlone(run);
  // Asks for the permission first; a refusal ends in a message and leaves the clip as it is. The
  // start itself is not awaited, so the stop button does not have to wait for it, and a failure is
  // caught here because no caller would see it.
  const record = once(async () => {
    if (!(await showPermission('audio'))) {
      SKToastMsg.showToast({title: texts.kNeedPermissionGrandFromSettings, type: 'error'});
      return;
    }
    // The microphone may take a moment, and the recording can already be stopped.
    clip.record().catch(() => SKToastMsg.showToast({title: texts.kSomethingWentWrongMsg, type: 'error'}));
  });
  // The recording is taken out of the clip before the caller gets it. Only the exact answer false
  // gives it back and keeps the sheet open; undefined, also when there is no onPress, closes it. A
  // caller whose upload fails must therefore return false, or the user has to record again.
  const save = once(async () => {
    const recording = await clip.take();
    if ((await onPress?.(recording)) === false) clip.giveBack(recording);
    else close();
  });
  // The sheet closes only once the caller reports that the clip has gone. With false it stays
  // open, so the user can try again.
  const remove = once(async () => {
    if (await onRemove?.()) close();
  });
  // Stops the clip before the question appears. The removal itself is handed to askFirst together
  // with the texts.
  const askToRemove = () => {
    clip.stop();
    askFirst({title: texts.kRemoveAudio, subtitle: texts.kRemoveAudioConfirmation, primary: texts.kDeleteText}, remove);
  };

  // One button with three roles. Recording is checked first, so that a running recording can be
  // ended whatever address there is; after that an existing clip offers a reset, and without a
  // clip the microphone is offered.
  const recordButton = isRecording
    ? {
        icon: SKIconType.stop,
        accessibilityLabel: texts.kDoneText,
        onPress: once(async () => void (await clip.finish())),
      }
    : hasClip
      ? {icon: SKIconType.reset, accessibilityLabel: texts.kReset, onPress: clip.reset}
      : {icon: SKIconType.mic, accessibilityLabel: texts.kRecordText, onPress: record};
  // Progress in whole percent. While a clip of known length plays, that length is the full bar: 5
  // of 10 seconds give 50. Otherwise maxDuration is: 5 of 15 seconds give 33. The check of
  // duration also avoids a division by 0. The width below is capped at 100, since the position can
  // pass the limit slightly.
  const filled = Math.floor((position / (isPlaying && duration ? duration : maxDuration)) * 100);
  // What is saved stays until something new can take its place.
  const canSave = !audioRemoteUrl || clip.isNew || isRecording;

  return (
    <Sheet style={CommonStyles.paddingStandard}>
      <SKTextLabel
        text={phrase(hasClip ? 'kPlayClip' : 'kRecordClip')}
        fontType="medium"
        fontSize={SKFontSize.size18}
        accessibilityRole="header"
      />
      <SKTextLabel
        text={texts.kAudioLimit}
        fontSize={SKFontSize.size12}
        color={SKColors.grey500}
        style={CommonStyles.marginTop8}
      />
      <View style={[styles.strip, BackgroundColor(SKColors.grey50)]}>
        <View style={styles.play}>
          {playState === AudioPlayState.loading ? (
            <Spinner size={20} />
          ) : (
            hasClip && (
              <SKButton
                type="text"
                icon={isPlaying ? SKIconType.pause : SKIconType.play}
                iconSize={SKFontSize.size18}
                accessibilityLabel={texts.kPlay}
                aria-selected={isPlaying}
                hitSlop={SKMargin.m8}
                onPress={clip.toggle}
              />
            )
          )}
        </View>
        <View style={[styles.track, BackgroundColor(SKColors.grey100)]}>
          <View style={[styles.fill, {width: `${Math.min(filled, 100)}%`}, BackgroundColor(SKColors.grey300)]} />
        </View>
        <SKTextLabel text={`00:${Common.n(position)}`} fontSize={SKFontSize.size14} color={SKColors.grey500} />
        {canRecord && <SKButton {...recordButton} iconSize={SKFontSize.size16} style={styles.record} />}
      </View>
      {canRecord && (
        <View style={[CommonStyles.flexRow, CommonStyles.marginBottom12]}>
          <SKButton
            type="secondary"
            text={texts.kCancel}
            txtStyle={TextColor(SKColors.red200)}
            onPress={close}
            style={[CommonStyles.flexOne, CommonStyles.adjacentGap]}
          />
          {canSave ? (
            <SKButton text={texts.kSaveAudio} onPress={save} style={CommonStyles.flexOne} />
          ) : (
            onRemove && <SKButton text={texts.kRemoveAudio} onPress={askToRemove} style={CommonStyles.flexOne} />
          )}
        </View>
      )}
    </Sheet>
  );
}

/**
 * The radii are half the heights, which rounds the ends of the strip and makes the record button a
 * circle. The track hides its overflow so that the fill follows its rounded ends.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    height: SKMargin.m48,
    borderRadius: SKMargin.m24,
    marginVertical: SKMargin.m24,
  },
  play: {width: SKMargin.m48, alignItems: 'center'},
  track: {flex: 1, height: 5, borderRadius: 2.5, overflow: 'hidden', marginEnd: SKMargin.m12},
  fill: {height: '100%'},
  record: {width: 32, height: 32, borderRadius: 16, paddingHorizontal: 0, marginHorizontal: SKMargin.m12},
});
