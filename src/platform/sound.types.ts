/**
 * Names the sounds that can be played, and the call that starts one without waiting.
 */
export type SoundName = 'like' | 'bonus';

export interface SoundModule {
  playSound(name: SoundName): void;
}
