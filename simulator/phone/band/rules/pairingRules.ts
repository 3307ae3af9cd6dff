import type { LinkEventValue } from '#native';

import type { Report, Rules } from '../BandEvent';
import { isConnected } from '../BandState';

const link = (payloadValue: LinkEventValue): Report => ({ payloadType: 'LinkEvent', payloadValue });

const KEYS_STEP = { name: 'HasKeys', orElse: 'keyExchangeFailed' } as const;

export const pairingRules = {
  /** Bonding again keeps good keys, and makes room for new ones where they were lost. */
  bonded: (band, { isCompanion }) => ({
    set: { isBonded: true, isCompanion },
    next: band.keys === 'KeysUnavailable' ? [{ type: 'clearKeys' }] : [],
  }),

  // Keys that were lost stay lost, however often the band connects.
  keysRequested: (band) =>
    band.keys === 'KeysUnavailable'
      ? {}
      : {
          set: band.keys === 'HasKeys' ? {} : { keys: 'PendingKeyExchange' },
          schedule: { keys: { type: 'keysExchanged', afterMs: 500, step: KEYS_STEP } },
        },

  keysExchanged: (band, _, { identity }) => ({
    set: {
      keys:
        identity.model.hasScreen && band.keys !== 'HasKeys'
          ? 'HasKeysPendingUserConfirmation'
          : 'HasKeys',
    },
  }),

  confirmed: (band, { isAccepted }) =>
    band.keys === 'HasKeysPendingUserConfirmation'
      ? { set: { keys: isAccepted ? 'HasKeys' : 'KeysUnavailable' } }
      : {},

  keyExchangeFailed: () => ({ set: { keys: 'KeysUnavailable' } }),

  clearKeys: () => ({ set: { keys: 'KeyNecessityUnknown' }, schedule: { keys: undefined } }),

  link: () => ({
    schedule: {
      link: { type: 'linked', afterMs: 500, step: { name: 'Linked', orElse: 'linkFailed' } },
    },
  }),

  linked: (band, _, { reachableAccountId, now }) =>
    isConnected(band) && band.keys === 'HasKeys' && reachableAccountId !== null
      ? {
          set: {
            linkedTo: reachableAccountId,
            firstLinkedAt: band.firstLinkedAt ?? now,
            trouble: null,
          },
          report: [link('Linked')],
        }
      : { next: [{ type: 'linkFailed' }] },

  linkFailed: () => ({ schedule: { link: undefined }, report: [link('LinkFailed')] }),

  deregister: () => ({ set: { linkedTo: null }, schedule: { link: undefined } }),

  unlink: () => ({ report: [link('Unlinked')], next: [{ type: 'deregister' }] }),

  unbond: () => ({
    set: { isBonded: false, trouble: null, waitingWrites: [] },
    next: [{ type: 'disconnect' }, { type: 'clearKeys' }],
  }),

  removeCompanion: () => ({ set: { isCompanion: false } }),

  troubled: (_, { trouble }) =>
    trouble === 'KeysMissing'
      ? { set: { trouble, keys: 'KeysUnavailable' }, schedule: { keys: undefined } }
      : { set: { trouble } },

  foundPaired: (band, { accountId }, { now }) => ({
    set: {
      isInReach: true,
      isBonded: true,
      isCompanion: true,
      connection: 'Connected',
      connectionCount: band.connectionCount + 1,
      keys: 'HasKeys',
      linkedTo: accountId,
      firstLinkedAt: now,
      trouble: null,
    },
    schedule: { connection: undefined, keys: undefined, link: undefined },
  }),
} satisfies Partial<Rules>;
