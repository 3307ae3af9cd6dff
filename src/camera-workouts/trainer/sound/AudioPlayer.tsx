/*
 * Carries out a player's orders with an unseen, audio-only native video. The orders become its
 * props, and its events go back to the player, which decides what happens next.
 */
import type { AudioPlayerName } from '#camera-workouts/base';
import { remoteConfig } from '#camera-workouts/base';
import { aiwStateOf, type RGeneralState } from '#camera-workouts/slice';
import { DEFAULT_VOLUME_CONFIG } from '#camera-workouts/vocabulary';
import { useStoreSelector } from '#core/store';
import { NativeVideo } from '#native/video';
import { useBehaviorSubject } from '#platform/utilities';

import type { AudioPlayer as Player } from './createAudioPlayer';

/** The configured volume. The trainer is the loudest. */
function getUserVolume(name: AudioPlayerName, state: RGeneralState): number {
  // Sound effects ignore the person's settings. Both music players share one volume.
  if (name === 'SFX') return remoteConfig.current.VOLUME_SFX;
  return name === 'Cues' ? state.userTrainerVolume : state.userMusicVolume;
}

/** Plays a player's orders on the phone. */
export function AudioPlayer({ name, player }: { name: AudioPlayerName; player: Player }) {
  const [{ track, paused, fadeVolume, reloadKey }] = useBehaviorSubject(player.orders);
  const userVolume = useStoreSelector((state) =>
    getUserVolume(name, aiwStateOf(state).generalState),
  );
  // Without a track the native player is unmounted, which also ends its sound.
  if (!track) return null;

  // A new `reloadKey` mounts a new native player, which loads the track from its start. The volume
  // is relative to the trainer's default: half of that, faded to 0.3, gives 0.5 × 0.3 = 0.15.
  return (
    <NativeVideo
      key={reloadKey}
      audioOnly
      source={{ uri: track.uri }}
      paused={paused}
      volume={Math.min((userVolume / DEFAULT_VOLUME_CONFIG.TRAINER) * fadeVolume, 1)}
      repeat={track.shouldLoop}
      ignoreSilentSwitch="ignore"
      onLoadStart={player.onLoadStart}
      onLoad={player.onLoad}
      onEnd={player.onEnd}
      onError={({ error }) => player.onLoadError(error)}
    />
  );
}
