/*
 * Picks the single wait that applies to a set-up state, as a key of `setUpDurations` and the event
 * to send when it runs out. `setUpFlow.ts` makes the machine's timer from the answer. The checks
 * run from general to specific, so the first match decides.
 */
import { mayBeInWifi } from '../../wifi/wifiRules';
import type { setUpDurations } from '../setUpDurations';
import type { SetUpState } from './SetUpState';

export interface Timer {
  after: keyof typeof setUpDurations;
  fires: 'autoConnectDelayPassed' | 'successSeen' | 'timedOut';
}

const LIMITS = { connecting: 'connection', joining: 'joining' } as const;

/**
 * The timer of a state, if any. It restarts with each step and each repeat, and when the person is
 * back.
 */
export function timerOf(state: SetUpState): Timer | undefined {
  const { step, devices } = state;
  if (state.failure || !state.isAttended) return undefined;
  // Must come before the limits of the steps: a joining that has succeeded waits 1500 ms, not
  // 60,000.
  if (state.hasSucceeded) return { after: 'nextPage', fires: 'successSeen' };
  if (state.isRescanning) return { after: 'connection', fires: 'timedOut' };

  if (step === 'searching') {
    if (mayBeInWifi(state)) return { after: 'knownDevice', fires: 'timedOut' };
    return devices.length > 0
      ? { after: 'autoConnect', fires: 'autoConnectDelayPassed' }
      : { after: 'search', fires: 'timedOut' };
  }
  return step === 'connecting' || step === 'joining'
    ? { after: LIMITS[step], fires: 'timedOut' }
    : undefined;
}
