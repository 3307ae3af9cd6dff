import type { NativeVideoProps } from '#native/video';

export type PlayerName = 'Music' | 'SFX';

export interface Track {
  /** For the log. */
  name: string;
  source: NativeVideoProps['source'];
}

/** Every sound of an assessment. Without a player that is mounted, nothing is heard. */
export interface AudioControl {
  play: (player: PlayerName, track: Track) => void;
  isPlaying: (player: PlayerName) => boolean;
  pause: (player: PlayerName) => void;
  unpause: (player: PlayerName) => void;
  fadeToStop: (player: PlayerName) => void;
  stop: (player: PlayerName) => void;
  stopAllPlayers: () => void;
}

/** The capture page makes one, and hands it to all that is heard. */
export const createAudioControl = (): AudioControl => ({
  play: () => {},
  isPlaying: () => false,
  pause: () => {},
  unpause: () => {},
  fadeToStop: () => {},
  stop: () => {},
  stopAllPlayers: () => {},
});

/** Something has succeeded. */
export const playBraskChimeSound = (_audioControl: AudioControl): void => {};
