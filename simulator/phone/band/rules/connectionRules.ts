import type { SessionEventValue } from '#native';

import type { BandEvent, Change, Report, Rules, Surroundings, Upcoming } from '../BandEvent';
import { deviceInformationOf, isConnected, isOnAir, isPaired, type BandState } from '../BandState';
import { reportMicrophone } from './reportStates';

export const RECONNECT_MS = 2000;
const CONNECT_MS = 800;
const GIVE_UP_MS = 5000;

const CONNECTING_STEP = { name: 'Connected', orElse: 'connectingFailed' } as const;

const session = (payloadValue: SessionEventValue): Report => ({
  payloadType: 'SessionEvent',
  payloadValue,
});

const canBeHeard = (band: BandState, around: Surroundings) => around.isBluetoothOn && isOnAir(band);

const connecting = (): Upcoming => ({
  type: 'connected',
  afterMs: CONNECT_MS,
  step: CONNECTING_STEP,
});

/** Only a paired band comes back by itself. */
function comeBack(band: BandState, afterMs: number): Upcoming | undefined {
  if (!isPaired(band) || afterMs === Infinity) return undefined;
  return { type: 'reconnected', afterMs, step: CONNECTING_STEP };
}

function open(band: BandState): Change {
  return {
    set: {
      connection: 'Connected',
      connectionCount: band.connectionCount + (isConnected(band) ? 0 : 1),
      waitingWrites: [],
    },
    report: [session('Connected')],
    next: band.waitingWrites.map((write): BandEvent => ({ type: 'write', write })),
  };
}

export const connectionRules = {
  connect: (band) =>
    isConnected(band)
      ? { next: [{ type: 'connected' }] }
      : {
          set: { connection: 'Connecting' },
          report: [session('Created')],
          schedule: {
            connection: connecting(),
          },
        },

  connected: (band, _, around) =>
    canBeHeard(band, around)
      ? {
          ...open(band),
          schedule: {
            keys: {
              type: 'keysRequested',
              afterMs: 100,
              step: { name: 'PendingKeyExchange', orElse: 'keyExchangeFailed' },
            },
            introduction: { type: 'introduced', afterMs: 700 },
          },
        }
      : {
          schedule: { connection: { type: 'connectingFailed', afterMs: GIVE_UP_MS - CONNECT_MS } },
        },

  connectingFailed: () => ({ set: { connection: 'Disconnected' }, report: [session('Failed')] }),

  reconnected(band, _, around) {
    if (!isPaired(band) || !canBeHeard(band, around)) return {};
    const { next = [], ...opened } = open(band);
    return { ...opened, next: [...next, { type: 'introduced' }] };
  },

  introduced: (band, _, { identity }) =>
    isConnected(band)
      ? {
          report: [
            {
              payloadType: 'DeviceInformationEvent',
              payloadValue: deviceInformationOf(identity, band),
            },
            ...reportMicrophone(identity, band.states.AudioCapturePossible),
          ],
        }
      : {},

  /** Whatever was under way over the connection fails with it. */
  connectionLost(band) {
    if (!isConnected(band)) return {};

    const failures: BandEvent[] = [];
    if (band.keys === 'PendingKeyExchange' || band.keys === 'HasKeysPendingUserConfirmation') {
      failures.push({ type: 'keyExchangeFailed' });
    }
    if (band.upcoming.link) failures.push({ type: 'linkFailed' });
    if (band.update?.phase === 'transferring') failures.push({ type: 'transferFailed' });

    return {
      set: { connection: 'Disconnected', live: null },
      schedule: { keys: undefined, introduction: undefined, live: undefined },
      report: [session('Disconnected')],
      next: failures,
    };
  },

  circumstancesChanged(band, _, around) {
    if (!canBeHeard(band, around)) return { next: [{ type: 'connectionLost' }] };
    if (band.upcoming.connection?.type === 'connectingFailed') {
      // The phone keeps trying to connect.
      return { schedule: { connection: connecting() } };
    }
    if (band.connection !== 'Disconnected') return {};
    return { schedule: { connection: comeBack(band, RECONNECT_MS) } };
  },

  moved: (band, { isInReach }) =>
    isInReach === band.isInReach
      ? {}
      : { set: { isInReach }, next: [{ type: 'circumstancesChanged' }] },

  dropped: (band, { forMs }) =>
    isConnected(band)
      ? { schedule: { connection: comeBack(band, forMs) }, next: [{ type: 'connectionLost' }] }
      : {},

  disconnect: (band) => ({
    set: band.connection === 'Connecting' ? { connection: 'Disconnected' } : {},
    schedule: { connection: undefined },
    next: [{ type: 'connectionLost' }],
  }),

  resetConnection: () => ({ next: [{ type: 'disconnect' }, { type: 'connect' }] }),
} satisfies Partial<Rules>;
