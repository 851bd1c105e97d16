/*
 * Answers a form question with audio recordings, one button per slot. A press opens the recorder
 * for that slot; a new recording is uploaded first, and then its path is reported through
 * onAnswer. The component holds no copy of the answer, so buttons change once the caller passes
 * the updated item.
 */
import {View} from 'react-native';

import {isServerPath} from '@/core/common/isServerPath';
import {useConnected} from '@/core/http/useConnected';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {showAudioRecorder} from '@/features/profile/showAudioRecorder';
import {uploadFile} from '@/state/operations/uploads';
import {type FieldInputProps} from '@/ui/form/fieldKind';
import {toast} from '../toast';

/**
 * An array is returned as it is, gaps included, and a text is split at its commas: "a,b" gives two
 * paths. An empty value gives no paths.
 */
function pathsOf({value}: FormFieldRecord): (string | null)[] {
  if (Array.isArray(value)) return value as (string | null)[];
  return value ? String(value).split(',') : [];
}

/** Recordings as the answer to a question: the stored paths, each at the place of its recording. */
export function AudioAnswers({item, onAnswer}: FieldInputProps) {
  const isConnected = useConnected();
  const paths = pathsOf(item);
  const {kPlayAudio, kRecordAudio} = LanguageText.dynamic;

  // Builds a new array, since paths may be the record's own. Gaps become null: with paths ["a"],
  // putting "c" in slot 2 gives ["a", null, "c"].
  const put = (slot: number, path: string | null) => {
    const count = Math.max(paths.length, slot + 1);
    const changed = Array.from({length: count}, (_, place) => (place === slot ? path : (paths[place] ?? null)));
    onAnswer(changed as string[]);
  };
  // On failure the answer is left untouched and false is returned.
  const save = async (slot: number, recording: string) => {
    const path = await uploadFile(recording, 'others', 'images', '', 'LFAudio', 'full');
    if (!path.includes('morvella')) {
      toast('kSomethingWentWrongMsg');
      return false;
    }
    put(slot, path);
    toast('kAudioSavedSuccess', 'success');
    return true;
  };
  const open = (slot: number) =>
    showAudioRecorder({
      audioRemoteUrl: paths[slot] ?? undefined,
      // With no recording, or one that is already on the server, there is nothing to upload and
      // the result is simply true.
      onPress: recording => !recording || isServerPath(recording) || save(slot, recording),
      // Null keeps the slot occupied, so later recordings don't move forward.
      onRemove: async () => {
        put(slot, null);
        return true;
      },
    });

  // Offline, the question shows no buttons. Below, a maxupload that is missing, zero or not a
  // number gives one slot.
  if (item.filetype !== 'audio' || !isConnected) return null;
  return (
    <View style={{gap: SKMargin.m8}}>
      {Array.from({length: Number(item.maxupload) || 1}, (_, slot) => (
        <SKButton
          key={slot}
          icon={paths[slot] ? SKIconType.play : SKIconType.mic}
          text={paths[slot] ? kPlayAudio : kRecordAudio}
          disabled={item.isreadonly}
          onPress={() => open(slot)}
        />
      ))}
    </View>
  );
}
