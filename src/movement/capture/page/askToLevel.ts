import { getSoundAddress } from '#native/sound';

import type { AudioControl } from '../audio';
// This prompt is made by scripts/recordPrompts.mts.
import braskSayraLevelYourPhone from './brask_level_your_phone.mp3';

const DELAY_MS = 50;

/**
 * Asks the person to level the phone, as they have to begin with that after a break. The players
 * are there only once the page is drawn.
 */
export function askToLevel(audioControl: AudioControl): void {
  const source = { uri: getSoundAddress(braskSayraLevelYourPhone) };
  setTimeout(() => {
    audioControl.play('SFX', { name: 'sayra level your phone', source });
  }, DELAY_MS);
}
