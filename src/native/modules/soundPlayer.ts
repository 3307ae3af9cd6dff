import { nativeModule } from '../nativeModule';

export interface SoundInSequence {
  /** The sound's address, as returned by `Image.resolveAssetSource` for an imported sound. */
  fileSystemUri: string;
  /** The time until the next sound starts. Without it, the next one waits for the end. */
  durationMillis?: number;
}

/**
 * Plays short sounds from the application, on an iPhone in silent mode too: they lead people who
 * stand too far away to read. A new sound stops the present one.
 */
export interface SoundPlayerModule {
  /** Plays a sound. Settles when it has started. */
  playSound(fileSystemUri: string): Promise<void>;
  /** Plays several sounds, one after the other. Settles when the first one has started. */
  playSoundsWithDuration(sounds: SoundInSequence[]): Promise<void>;
  /** Stops the present sound, or a whole sequence. */
  stopPlayingSound(): Promise<void>;
  /**
   * The volume for films and music, from 0 to 1. An iPhone only knows it while the audio session is
   * active, and may say 0 before that.
   */
  getSystemVolume(): Promise<number>;
}

export const SoundPlayer = nativeModule<SoundPlayerModule>('SoundPlayer');
