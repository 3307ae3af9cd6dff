import { getSoundAddress } from '#native/sound';

import type { AudioControl } from '../audio';
// Spoken by scripts/recordPrompts.mts.
import braskSayraLevelYourPhone from './brask_level_your_phone.mp3';

const DELAY_MS = 50;

/** Whoever is back has to begin with that. Their players are only there once the page is drawn. */
export function askToLevel(audioControl: AudioControl): void {
  const source = { uri: getSoundAddress(braskSayraLevelYourPhone) };
  setTimeout(() => {
    audioControl.play('SFX', { name: 'sayra level your phone', source });
  }, DELAY_MS);
}
