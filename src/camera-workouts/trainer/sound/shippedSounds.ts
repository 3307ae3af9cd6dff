import type { AudioTrack } from '#camera-workouts/base';
import { getSoundAddress } from '#native/sound';

// These files were created by scripts/recordPrompts.mts.
import chime from './chime.mp3';
import dingSound6 from './ding_sound_6.mp3';
import dingSound8 from './ding_sound_8.mp3';

const files = { chime, dingSound6, dingSound8 };

/** A track for a sound that is part of the application. */
export const shippedTrack = (sound: keyof typeof files, name: string = sound): AudioTrack => ({
  uri: getSoundAddress(files[sound]),
  name,
  mediaId: name,
});
