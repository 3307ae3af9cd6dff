import type { pairingDurations } from '../pairingDurations';
import type { PairingState } from './PairingState';
import type { Phone } from './vocabulary';

interface Timer {
  after: keyof typeof pairingDurations;
  fires: 'listDelayPassed' | 'autoConnectDelayPassed' | 'timedOut' | 'nextPageDelayPassed';
}

export const TIMERS = {
  shouldShowAccessoriesList: { after: 'accessoryList', fires: 'listDelayPassed' },
  shouldAutoConnectToRossel: { after: 'autoConnect', fires: 'autoConnectDelayPassed' },
  shouldShowCannotFindRossel: { after: 'scan', fires: 'timedOut' },
  silentBond: { after: 'bond', fires: 'timedOut' },
  silentSession: { after: 'silence', fires: 'timedOut' },
  silentLink: { after: 'silence', fires: 'timedOut' },
  createSessionTimeOut: { after: 'recovery', fires: 'timedOut' },
  linkTimeOut: { after: 'recovery', fires: 'timedOut' },
  shouldGotoNextPage: { after: 'nextPage', fires: 'nextPageDelayPassed' },
} satisfies Record<string, Timer>;

export type TimerName = keyof typeof TIMERS;

const when = (condition: boolean, timer: TimerName) => (condition ? [timer] : []);

/**
 * The timers for a state. Each one starts when it first appears here, and is cleared when it's
 * gone.
 */
export function timersOf(state: PairingState, { isIOS }: Phone): TimerName[] {
  if (state.phase === 'paired') return ['shouldGotoNextPage'];
  if (state.isCovered) return [];

  switch (state.phase) {
    case 'scanning':
      return [
        'shouldShowCannotFindRossel',
        ...when(!state.shouldShowAccessories, 'shouldShowAccessoriesList'),
        ...when(!isIOS && state.availableAccessories.length === 1, 'shouldAutoConnectToRossel'),
      ];
    // There's no time limit while a person chooses in iOS's list, or confirms on the band.
    case 'bonding':
      return when(state.accessoryToConnect !== undefined, 'silentBond');
    case 'connecting':
      return when(state.keyAvailabilityState !== 'HasKeysPendingUserConfirmation', 'silentSession');
    case 'rebonding':
    case 'reconnecting':
      return ['createSessionTimeOut'];
    case 'linking':
      return ['silentLink'];
    case 'relinking':
      return ['linkTimeOut'];
    default:
      return [];
  }
}
