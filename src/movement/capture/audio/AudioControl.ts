import { log } from '../../base/log';
import type { AudioPlayer, Track } from './createAudioPlayer';

export type PlayerName = 'Music' | 'SFX';
export type AudioPlayers = Readonly<Record<PlayerName, AudioPlayer>>;

/** Every sound of an assessment. Without players that are mounted, nothing is heard. */
export interface AudioControl {
  setAudioPlayerRefs: (players: AudioPlayers) => void;
  /** Removes the players, and silences them. */
  unsetAudioPlayers: () => void;

  play: (player: PlayerName, track: Track) => void;
  isPlaying: (player: PlayerName) => boolean;
  pause: (player: PlayerName) => void;
  unpause: (player: PlayerName) => void;
  fadeToStop: (player: PlayerName) => void;
  stop: (player: PlayerName) => void;
  stopAllPlayers: () => void;
}

/** Creates the control. The capture page makes one, and hands it to everything with a sound. */
export function createAudioControl(): AudioControl {
  let players: AudioPlayers | undefined;

  function stopAllPlayers() {
    for (const [name, player] of Object.entries(players ?? {})) {
      if (player.playback.value.isPaused) continue;
      log.info(`Stopping audio player: ${name}`);
      player.stop();
    }
  }

  return {
    setAudioPlayerRefs(mounted) {
      if (players) log.warn('AudioControl re-set!');
      players = mounted;
    },
    unsetAudioPlayers() {
      stopAllPlayers();
      players = undefined;
    },
    play(name, track) {
      if (players) players[name].playFromTheStart(track);
      else log.warn(`Tried to play ${name} when it's undefined: ${track.name}`);
    },
    isPlaying(name) {
      const playback = players?.[name].playback.value;
      return playback !== undefined && !playback.isPaused && !playback.isFadingToStop;
    },
    pause: (name) => players?.[name].pause(),
    unpause: (name) => players?.[name].unpause(),
    fadeToStop: (name) => players?.[name].fadeToStop(),
    stop: (name) => players?.[name].stop(),
    stopAllPlayers,
  };
}
