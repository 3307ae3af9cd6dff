import type { VideoPlaybackEvents, VideoPlaybackModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../../bridge/runningApplication';
import { simulateModule } from '../../bridge/simulateModule';
import { changeView } from '../../changeView';
import { followAppState } from '../appState';
import { followHeadphones } from '../interruptions';
import { platform } from '../platform';
import { createPlayer, type Player } from './createPlayer';

const players = simulatedState<ReadonlyMap<string, Player>>('phone.video', () => new Map(), {
  fleeting: true,
});

const isMusicOn = simulatedState('phone.music', () => false, { fleeting: true });

const isAndroid = () => platform.current().name === 'android';

function forEachPlayer(act: (player: Player) => void, except?: Player) {
  for (const player of players.get().values()) if (player !== except) act(player);
}

function open(playerId: string, uri: string) {
  const former = players.get().get(playerId);
  former?.stop();
  const isOpen = (): boolean => players.get().get(playerId) === player;
  const player = createPlayer(
    uri,
    {
      isOpen,
      send(report) {
        if (isOpen()) emit('report', { playerId, report });
      },
      takeSound() {
        isMusicOn.set(false);
        // An iPhone counts all players of an application as one.
        if (isAndroid()) forEachPlayer((other) => other.loseSound(), player);
      },
      onBreak: (reason) => forEachPlayer((other) => other.hearOfBreak(reason), player),
    },
    former?.settings(),
  );
  players.update((all) => new Map([...all, [playerId, player]]));
}

function close(playerId: string) {
  players.get().get(playerId)?.stop();
  players.update((all) => new Map([...all].filter(([id]) => id !== playerId)));
}

const { emit } = simulateModule<VideoPlaybackModule, VideoPlaybackEvents>(
  'VideoPlayback',
  {
    open: (playerId, uri) => changeView(() => open(playerId, uri)),
    adjust: (playerId, settings) => changeView(() => players.get().get(playerId)?.adjust(settings)),
    close: (playerId) => changeView(() => close(playerId)),

    seek: (playerId, seconds) => players.get().get(playerId)?.seek(seconds),
    setPaused: (playerId, paused) => players.get().get(playerId)?.setPaused(paused),
    setSource(playerId, uri) {
      if (uri !== '' && players.get().has(playerId)) open(playerId, uri);
    },
  },
  { takesNoSteps: true },
);

onKill(() => {
  for (const playerId of players.get().keys()) close(playerId);
});

// The application hears of its own coming and going first.
followAppState(() => queueMicrotask(() => forEachPlayer((player) => player.followApplication())));
followHeadphones(() => forEachPlayer((player) => player.loseHeadphones()));

/** Music of another application. It ends when ours wants to be heard alone. */
export const music = {
  isPlaying: () => isMusicOn.get(),
  play() {
    isMusicOn.set(true);
    forEachPlayer((player) => player.loseSound());
  },
};

/**
 * The phone's players. Clips play by the phone's clock. A stream buffers while the phone is
 * offline, and fails after 5 s. A jump takes it a moment.
 */
export const video = {
  /** The open players, oldest first. */
  players: () => [...players.get().values()].map((player) => player.describe()),
  /** Presses the button to play and pause on the locked screen, or on a headset. */
  toggle: () => forEachPlayer((player) => player.toggle()),
  /** Moves all players forward by that many seconds at once. */
  playOn: (seconds: number) => forEachPlayer((player) => player.playOn(seconds)),
  /** Moves all players to the end of their clips. */
  finish: () => forEachPlayer((player) => player.playOn(Infinity)),
  /** Makes the open players buffer until `recover`. */
  stall: () => forEachPlayer((player) => player.setStalled(true)),
  recover: () => forEachPlayer((player) => player.setStalled(false)),
  fail: () => forEachPlayer((player) => player.fail('The decoder gave up.')),
};
