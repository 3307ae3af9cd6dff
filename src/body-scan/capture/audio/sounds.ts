import { SoundPlayer } from '#native';
import { getSoundAddress } from '#native/sound';

// These sounds are made by scripts/recordPrompts.mts.
export { default as vbcChime } from './vbc_chime.mp3';
export { default as holdPose } from './vbc_hold_this_pose.mp3';
export { default as vbcTurnBackwards } from './vbc_turn_backwards.mp3';
export { default as vbcTurnRight } from './vbc_turn_right.mp3';
export { default as vbcTurnRightAgain } from './vbc_turn_right_again.mp3';

interface TimedSound {
  /** The sound file, as it is imported. */
  soundFile: string;
  /** How long this sound holds back the next one. By default, the next one waits for its end. */
  durationMillis?: number;
}

export const playSound = (soundFile: string): Promise<void> =>
  SoundPlayer.playSound(getSoundAddress(soundFile));

export const playSoundsWithDuration = (sounds: readonly TimedSound[]): Promise<void> =>
  SoundPlayer.playSoundsWithDuration(
    sounds.map(({ soundFile, ...timing }) => ({
      fileSystemUri: getSoundAddress(soundFile),
      ...timing,
    })),
  );

/** The volume of the phone's media, from 0 to 1. */
export const getSystemVolume = (): Promise<number> => SoundPlayer.getSystemVolume();

export const stopPlayingSound = (): Promise<void> => SoundPlayer.stopPlayingSound();
