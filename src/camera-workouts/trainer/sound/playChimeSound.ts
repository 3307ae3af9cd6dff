import type { ScreenAudio, Timeouts } from '#camera-workouts/base';

import { shippedTrack } from './shippedSounds';

const DELAY_MS = 100;

/** The sound when the phone has the right angle. */
export function playChimeSound(audio: Pick<ScreenAudio, 'play'>, timeouts: Timeouts): void {
  timeouts.setTimeout('playChimeSound', () => audio.play('SFX', shippedTrack('chime')), DELAY_MS);
}
