import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {AppAudioRecorder, type AppAudioRecorderProps} from './components/AppAudioRecorder';

/** Lets the user record a short clip, or play the saved one and remove it. */
export function showAudioRecorder(props: Omit<AppAudioRecorderProps, 'modalId'>): void {
  ScreenOverlayManager.showCustomComponent(AppAudioRecorder, props, true, {
    enableDragToDismiss: false,
    label: LanguageText.dynamic.kRecordAudio,
  });
}
