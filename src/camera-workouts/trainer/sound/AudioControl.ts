import type { AudioPlayerHandle, AudioPlayerName, ScreenAudio } from '#camera-workouts/base';

/**
 * All sounds beside the trainer's clips. They follow the workout automatically, once the players
 * are mounted.
 */
export interface AudioControl extends ScreenAudio {
  getAudioPlayerIfActive(player: AudioPlayerName): AudioPlayerHandle | undefined;
  pause(player: AudioPlayerName): void;
  unpause(player: AudioPlayerName): void;
  fadeToStop(player: AudioPlayerName): void;
  stopAllPlayers(): void;
  fadeBackgroundVolume(player: AudioPlayerName): void;
  unfadeBackgroundVolume(player: AudioPlayerName): void;
  dispose(): void;
}
