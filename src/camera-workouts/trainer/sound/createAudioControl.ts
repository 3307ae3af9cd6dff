/*
 * Passes orders for sounds to the mounted players by name, and tells a track's listener once when
 * the track ends or is replaced. The music, the adaptive cues and the dings follow the workout and
 * give their orders through this control, so they are created after it. Players arrive later and
 * can leave again; without them, orders have no effect.
 */
import {
  ComponentTag,
  domainState,
  type AudioPlayerName,
  type BaseServices,
  type TrackStopListener,
} from '#camera-workouts/base';

import type { AudioControl } from './AudioControl';
import { createAdaptiveCues } from './createAdaptiveCues';
import { createBackgroundMusic } from './createBackgroundMusic';
import { playDings } from './playDings';

const FADE_BACKGROUND_VOLUME = 0.3;
const FADE_NORMAL_VOLUME = 1;
const FADE_BACKGROUND_DURATION_MS = 500;

export function createAudioControl(
  services: Pick<BaseServices, 'logger' | 'statumState' | 'timeouts'>,
): AudioControl {
  const log = services.logger.withTag(ComponentTag.AudioControl);
  let players: Parameters<AudioControl['setAudioPlayerRefs']>[0] = {};
  /** The functions to call when a track ends. */
  const listeners = new Map<AudioPlayerName, TrackStopListener>();

  // The listener is removed before it is called, as it may start the next track on the same player
  // and so register a new one. Removing it afterwards would delete that one.
  const tellStop =
    (name: AudioPlayerName): TrackStopListener =>
    (...result) => {
      const onStop = listeners.get(name);
      listeners.delete(name);
      onStop?.(...result);
    };

  function fadeVolume(name: AudioPlayerName, volume: number) {
    const player = players[name];
    // A new fade would replace the fade to a stop, and the track would never end. The comparison
    // with `false` also leaves out absent players.
    if (player?.isFadingToStop === false) player.fadeVolume(volume, FADE_BACKGROUND_DURATION_MS);
  }

  const control: AudioControl = {
    setAudioPlayerRefs(mounted) {
      if (players.Music1) log.warn('AudioControl re-set!');
      players = mounted;
      // The music's category may have been set before there were players, so it gets another
      // chance to start.
      music.goOn();
    },
    unsetAudioPlayers() {
      const unmounted = Object.values(players);
      // The players are removed first, as stopping them calls listeners that may want to play the
      // next sound. These then find no player.
      players = {};
      // Paused players are stopped too, as somebody may be waiting for their tracks to end.
      for (const player of unmounted) player.stopPlaying();
    },
    play(name, track, onStop, onNearEnd) {
      // If this returns early, `onStop` is never called. Who waits for the end has to check for
      // the player first, as the adaptive cues do.
      if (domainState.value !== 'active') return;
      const player = players[name];
      if (!player) {
        log.warn(`Tried to play ${name} when it's undefined: ${track.name}`);
        return;
      }
      // If another track was playing, its listener is told that it was stopped.
      tellStop(name)(false);
      player.playFromTheStart(track);
      // Registered only after the previous listener was told, or the new one would get the message
      // about the old track.
      if (onStop) listeners.set(name, onStop);
      player.onTrackStop = tellStop(name);
      player.onTrackNearEnd = onNearEnd;
    },
    isPlaying(name) {
      const player = players[name];
      // An idle player counts as paused, so it isn't playing either.
      return player !== undefined && !player.isPaused && !player.isFadingToStop;
    },
    getAudioPlayerIfActive: (name) => players[name],
    pause: (name) => players[name]?.pause(),
    unpause: (name) => players[name]?.unpause(),
    stop: (name) => players[name]?.stopPlaying(),
    fadeToStop(name) {
      if (players[name]?.isPaused === false) players[name].fadeToStop();
    },
    stopAllPlayers() {
      for (const [name, player] of Object.entries(players)) {
        // Paused tracks keep their place here, unlike in `unsetAudioPlayers`.
        if (player.isPaused) continue;
        log.debug(`Stopping audio player: ${name}`);
        player.stopPlaying();
      }
    },
    fadeBackgroundVolume: (name) => fadeVolume(name, FADE_BACKGROUND_VOLUME),
    unfadeBackgroundVolume: (name) => fadeVolume(name, FADE_NORMAL_VOLUME),
    dispose() {
      log.info('Disposing AudioControl');
      control.unsetAudioPlayers();
    },
  };

  const followers = { ...services, audioControl: control };
  const music = createBackgroundMusic(followers);
  createAdaptiveCues(followers);
  playDings(followers);
  return control;
}
