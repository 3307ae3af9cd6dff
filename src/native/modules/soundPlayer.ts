import { nativeModule } from '../nativeModule';

export interface SoundInSequence {
  /** As `Image.resolveAssetSource` gives it for an imported sound. */
  fileSystemUri: string;
  /** How long it holds back the next one. Without it, the next one waits for the end. */
  durationMillis?: number;
}

/** Short sounds that the application brings along. A new one silences what plays. */
export interface SoundPlayerModule {
  /** Settles once the sound has started. */
  playSound(fileSystemUri: string): Promise<void>;
  /** Settles once the first one has started. */
  playSoundsWithDuration(sounds: SoundInSequence[]): Promise<void>;
  /** Ends a sequence too. */
  stopPlayingSound(): Promise<void>;
  /** How loud the phone plays films and music, from 0 to 1. */
  getSystemVolume(): Promise<number>;
}

export const SoundPlayer = nativeModule<SoundPlayerModule>('SoundPlayer');
