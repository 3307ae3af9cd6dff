import type { ScreenApis } from '#camera-workouts/base';
import { getSoundAddress } from '#native/sound';

// This file was created by scripts/recordPrompts.mts.
import levelYourPhone from './aiw_level_your_phone.mp3';

const DELAY_MS = 50;

/**
 * The sound is delayed, as the players are only mounted with the page. It doesn't interrupt another
 * cue.
 */
export const playLevelYourPhoneSound = ({
  audioControl,
  timeouts,
}: Pick<ScreenApis, 'audioControl' | 'timeouts'>) =>
  timeouts.setTimeout(
    'playLevelYourPhoneSound',
    () => {
      if (audioControl.isPlaying('Cues')) return;
      const uri = getSoundAddress(levelYourPhone);
      audioControl.play('Cues', { uri, name: 'level your phone', mediaId: 'levelYourPhone' });
    },
    DELAY_MS,
  );
