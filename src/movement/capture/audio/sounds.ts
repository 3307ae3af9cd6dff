import { getSoundAddress } from '#native/sound';

import type { AudioControl } from './AudioControl';
// This sound is made by scripts/recordPrompts.mts.
import braskChime from './brask_chime.mp3';
import braskSoundCameraStart from './brask_sound_camera_start.mp3';

const CHIME_DELAY_MS = 100;

const trackOf = (name: string, sound: string) => ({
  name,
  source: { uri: getSoundAddress(sound) },
});

/** Plays the sound for a success. */
export function playBraskChimeSound(audioControl: AudioControl): void {
  setTimeout(() => audioControl.play('SFX', trackOf('chime', braskChime)), CHIME_DELAY_MS);
}

/** Plays the sound for each second until the camera films. */
export function playCameraStartSound(audioControl: AudioControl): void {
  audioControl.play('SFX', trackOf('camera start sound', braskSoundCameraStart));
}
