/*
 * Creates the players for an interactive workout or a check-in, renders them unseen, and lends
 * them to the audio control from mounting to unmounting. The control then reaches them by name,
 * while each rendered player follows its own orders.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  useApisContext,
  type AudioPlayerName,
  type ComponentTag,
  type ScreenApis,
} from '#camera-workouts/base';
import { AiwLogger, DomainStats } from '#camera-workouts/vocabulary';

import { AudioPlayer } from './AudioPlayer';
import { createAudioPlayer } from './createAudioPlayer';

const TAGS: Readonly<Record<AudioPlayerName, ComponentTag>> = {
  Music1: 'MusicAudioPlayer',
  Music2: 'MusicAudioPlayer',
  SFX: 'SfxAudioPlayer',
  Cues: 'InstructorCueAudioPlayer',
};

type Apis = Pick<ScreenApis, 'audioControl' | 'timeouts' | 'metrics' | 'analytics'>;

/**
 * Each player gets a logger with its own tag. The two music players share one.
 */
const createPlayers = (names: readonly AudioPlayerName[], apis: Apis) =>
  names.map((name) => {
    const log = AiwLogger.withTag(TAGS[name]);
    return { name, player: createAudioPlayer(name, { ...apis, log }) };
  });

interface AudioPlayersProps {
  names: readonly AudioPlayerName[];
  tag: ComponentTag;
  apis: Apis;
}

/** The audio players. The workout's audio control uses them while they are mounted. */
export function AudioPlayers({ names, tag, apis }: AudioPlayersProps) {
  const { audioControl } = apis;
  // The players are created once per mount. New ones at each render would lose their tracks and
  // run the effect again. Later changes to `names` have no effect.
  const [players] = useState(() => createPlayers(names, apis));

  useEffect(() => {
    const log = AiwLogger.withTag(tag);
    log.info('Initializing audio control');
    audioControl.setAudioPlayerRefs(
      Object.fromEntries(players.map(({ name, player }) => [name, player])),
    );
    // Taking the players away also stops their tracks, so whoever waits for one is told.
    return () => {
      log.info('Deinitializing audio control');
      audioControl.unsetAudioPlayers();
    };
  }, [audioControl, players, tag]);

  return (
    <View style={styles.unseen}>
      {players.map((props) => (
        <AudioPlayer key={props.name} {...props} />
      ))}
    </View>
  );
}

export const INTERACTIVE = ['Music1', 'Music2', 'SFX', 'Cues'] as const;
/**
 * Without music players, the background music finds no player for its category and stays silent.
 */
const CHECK_IN = ['SFX', 'Cues'] as const;

/**
 * The sound of an interactive workout. Mount it together with the workout's page. It renders
 * nothing.
 */
export const InteractiveAudioController = () => (
  <AudioPlayers names={INTERACTIVE} tag="InteractiveAudio" apis={useApisContext()} />
);

/** The sound of a check-in. Its video has its own music. */
export function CheckInAudioController() {
  DomainStats.renderStats.count('CheckInAudioController');
  return <AudioPlayers names={CHECK_IN} tag="CheckInAudio" apis={useApisContext()} />;
}

/**
 * The players take up no space but have to stay rendered, as the native views make the sound.
 */
const styles = StyleSheet.create({ unseen: { width: 0, height: 0, opacity: 0 } });
