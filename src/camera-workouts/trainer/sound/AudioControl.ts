import type { AudioPlayerName, AudioTrack, ScreenAudio } from '#camera-workouts/base';

/** A mounted player. It draws nothing. */
export interface AudioPlayerHandle {
  readonly isPaused: boolean;
  readonly isFadingToStop: boolean;
  playFromTheStart(track: AudioTrack): void;
  pause(): void;
  unpause(): void;
  stopPlaying(): void;
  fadeToStop(): void;
  /** To a share of its volume. */
  fadeVolume(target: number, milliseconds: number, onDone?: () => void): void;
  onTrackStop?: (isFinished: boolean) => void;
  onTrackNearEnd?: () => void;
}

/** All sound beside the trainer's clips. */
export interface AudioControl extends ScreenAudio {
  setAudioPlayerRefs(players: Readonly<Partial<Record<AudioPlayerName, AudioPlayerHandle>>>): void;
  unsetAudioPlayers(): void;
  pause(player: AudioPlayerName): void;
  unpause(player: AudioPlayerName): void;
  fadeToStop(player: AudioPlayerName): void;
  stopAllPlayers(): void;
  fadeBackgroundVolume(player: AudioPlayerName): void;
  unfadeBackgroundVolume(player: AudioPlayerName): void;
  dispose(): void;
}
