import type { VideoPlaybackEvents, VideoPlaybackModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../../bridge/runningApplication';
import { simulateModule } from '../../bridge/simulateModule';
import { followAppState } from '../appState';
import { createPlayer, type Player } from './createPlayer';

const players = simulatedState<ReadonlyMap<string, Player>>('phone.video', () => new Map(), {
  fleeting: true,
});

function open(playerId: string, uri: string) {
  const isOpen = (): boolean => players.get().get(playerId) === player;
  const player = createPlayer(uri, isOpen, (report) => {
    if (isOpen()) emit('report', { playerId, report });
  });
  players.update((all) => new Map([...all, [playerId, player]]));
}

function close(playerId: string) {
  players.get().get(playerId)?.stop();
  players.update((all) => new Map([...all].filter(([id]) => id !== playerId)));
}

const { emit } = simulateModule<VideoPlaybackModule, VideoPlaybackEvents>(
  'VideoPlayback',
  {
    open,
    adjust: (playerId, settings) => players.get().get(playerId)?.adjust(settings),
    seek: (playerId, seconds) => players.get().get(playerId)?.seek(seconds),
    close,
  },
  { takesNoSteps: true },
);

onKill(() => {
  for (const playerId of players.get().keys()) close(playerId);
});

function forEachPlayer(act: (player: Player) => void) {
  for (const player of players.get().values()) act(player);
}

followAppState(() => forEachPlayer((player) => player.followApplication()));

/**
 * The phone's players. Clips play by the phone's clock. A stream buffers while the phone is
 * offline, and fails after 5 s. A jump takes it a moment.
 */
export const video = {
  /** The open players, oldest first. */
  players: () => [...players.get().values()].map((player) => player.describe()),
  /** Moves all players forward by that many seconds at once. */
  playOn: (seconds: number) => forEachPlayer((player) => player.playOn(seconds)),
  /** Moves all players to the end of their clips. */
  finish: () => forEachPlayer((player) => player.playOn(Infinity)),
  /** Makes the open players buffer until `recover`. */
  stall: () => forEachPlayer((player) => player.setStalled(true)),
  recover: () => forEachPlayer((player) => player.setStalled(false)),
  fail: () => forEachPlayer((player) => player.fail('The decoder gave up.')),
};
