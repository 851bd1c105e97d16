/*
 * Fetches a recording by its path and offers a button that switches between playing and silence.
 * `isPlaying` drives the icon, while the opened player lives in a ref, where the next press and
 * the clean-up find it.
 */
import {useEffect, useRef, useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {openAudio} from '@/platform/audio';
import {type AudioOwner} from '@/platform/audio.types';

/** Plays the few words with which somebody introduces themselves. `audiourl` is a path on the server. */
export function AudioPlayButton({audiourl}: {audiourl: string}) {
  // Undefined until the download has answered with a `uri`; until then a press does nothing.
  const address = useAnswer(NetworkAPI.downloadFile, [audiourl]).value?.uri;
  const [isPlaying, setPlaying] = useState(false);
  const audio = useRef<AudioOwner>(undefined);

  // Nothing happens on mounting. The clean-up closes the player when the path changes or the
  // button goes, so that no sound outlives its button.
  useEffect(
    () => () => {
      audio.current?.close();
      setPlaying(false);
    },
    [audiourl],
  );

  const toggle = () => {
    if (!address) return;
    if (isPlaying) {
      audio.current?.stop();
      return setPlaying(false);
    }
    // The end, the loss of the audio and a failed start all lead back to the idle icon.
    const rest = () => setPlaying(false);
    // Taken only now: whatever else plays goes on until the user wants to hear this.
    audio.current = openAudio({onEnd: rest, onLost: rest});
    // Set before `play` settles, so the icon changes at once; `rest` takes it back on failure.
    setPlaying(true);
    return void audio.current.play(address).catch(rest);
  };

  return (
    <SKButton
      type="text"
      icon={isPlaying ? SKIconType.pause : SKIconType.unmute}
      iconSize={isPlaying ? SKFontSize.size16 : SKFontSize.size20}
      iconStyle={TextColor(isPlaying ? SKColors.red200 : SKColors.green200)}
      accessibilityLabel={LanguageText.dynamic.kPlay}
      aria-selected={isPlaying}
      hitSlop={8}
      onPress={toggle}
      style={{width: 32, height: 32}}
    />
  );
}
