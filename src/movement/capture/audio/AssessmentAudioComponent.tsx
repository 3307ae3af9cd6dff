import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativeVideo } from '#native/video';
import { useBehaviorSubject } from '#platform/utilities';

import { describeObject, log } from '../../base/log';
import type { AudioControl } from './AudioControl';
import { type AudioPlayer, createAudioPlayer } from './createAudioPlayer';

function MountedPlayer({ player }: { player: AudioPlayer }) {
  const [{ track, isPaused, volume, timesStarted }] = useBehaviorSubject(player.playback);
  if (!track) return null;

  return (
    <NativeVideo
      key={timesStarted}
      audioOnly
      source={track.source}
      paused={isPaused}
      volume={volume}
      // The sound is also played in silent mode, as the person stands too far away to read.
      ignoreSilentSwitch="ignore"
      onEnd={player.stop}
      onError={({ error }) => {
        log.error(`Can't play ${track.name}: ${describeObject(error)}`);
        player.stop();
      }}
    />
  );
}

/** Holds the players of a control while it's mounted. It draws nothing. */
export function AssessmentAudioComponent({ audioControl }: { audioControl: AudioControl }) {
  const [players] = useState(() => ({ Music: createAudioPlayer(), SFX: createAudioPlayer() }));

  useEffect(() => {
    log.info('Initializing audio control');
    audioControl.setAudioPlayerRefs(players);
    return () => {
      log.info('Deinitializing audio control');
      audioControl.unsetAudioPlayers();
    };
  }, [audioControl, players]);

  return (
    <View style={styles.unseen}>
      <MountedPlayer player={players.Music} />
      <MountedPlayer player={players.SFX} />
    </View>
  );
}

const styles = StyleSheet.create({ unseen: { width: 0, height: 0, opacity: 0 } });
