// The profile is sent to the band and to the service. Each of them succeeds, fails and is retried
// separately.

export type Side = 'band' | 'service';

interface SideState {
  success: boolean;
  /** The number of failed attempts in a row. */
  retryCounter: number;
}

export interface SendingState extends Record<Side, SideState> {
  /** Whether the service takes too long. It may still answer. */
  isServiceLate: boolean;
  isInternetReachable: boolean;
  /**
   * Stays true as long as the page is mounted, so the advice to restart is given once.
   */
  wasRebootSuggested: boolean;
}

export type SendingEvent =
  | { type: 'accepted' | 'failed'; side: Side }
  | { type: 'networkChanged'; isInternetReachable: boolean }
  | { type: 'serviceLate' | 'tryAgain' | 'rebootSheetDismissed' };

export type FailureView = 'rebootSheet' | 'factoryReset' | 'uploadError';
export type SendingView = FailureView | 'sending' | 'offline' | 'sent';

/**
 * Counters of 0, 1 and 2 allow another attempt, and 3 ends the series.
 */
const numberOfAttemptsToConsiderFailure = 3;

/**
 * One shared object, which must not be changed in place. As its identity stays the same, resetting
 * a side that has no failures doesn't restart the attempt under way.
 */
const UNSENT: SideState = { success: false, retryCounter: 0 };

export const INITIAL_STATE: SendingState = {
  band: UNSENT,
  service: UNSENT,
  isServiceLate: false,
  isInternetReachable: true,
  wasRebootSuggested: false,
};

export function shouldRetryUpload({ success, retryCounter }: SideState): boolean {
  return !success && retryCounter < numberOfAttemptsToConsiderFailure;
}

export const hasFailed = (side: SideState) => !side.success && !shouldRetryUpload(side);

/**
 * A side that has succeeded keeps its state, so a retry never sends to it again.
 */
const beginAnew = (side: SideState) => (side.success ? side : UNSENT);

export function advance(state: SendingState, event: SendingEvent): SendingState {
  switch (event.type) {
    case 'accepted':
      return { ...state, [event.side]: { ...state[event.side], success: true } };
    case 'failed': {
      const side = state[event.side];
      // The new object is also the signal for the next attempt, as the effects depend on its
      // identity.
      return { ...state, [event.side]: { ...side, retryCounter: side.retryCounter + 1 } };
    }
    case 'networkChanged': {
      const { isInternetReachable } = event;
      // True only for the change from offline to online. The first event after mounting usually
      // repeats the initial true, and so resets nothing.
      const hasComeBack = isInternetReachable && !state.isInternetReachable;
      return {
        ...state,
        isInternetReachable,
        isServiceLate: state.isServiceLate && !hasComeBack,
        service: hasComeBack ? beginAnew(state.service) : state.service,
      };
    }
    case 'serviceLate':
      return { ...state, isServiceLate: true };
    case 'tryAgain':
      return {
        ...state,
        band: beginAnew(state.band),
        service: beginAnew(state.service),
        isServiceLate: false,
      };
    case 'rebootSheetDismissed':
      // Only the band starts again, and the service's attempts go on. After three more failures,
      // the flag leads to the advice to reset.
      return { ...state, band: beginAnew(state.band), wasRebootSuggested: true };
  }
}

/**
 * The order matters: a band that failed is shown even when the phone is offline.
 */
export function viewOf({ band, service, ...state }: SendingState): SendingView {
  if (band.success && service.success) return 'sent';
  if (hasFailed(band)) return state.wasRebootSuggested ? 'factoryReset' : 'rebootSheet';
  // Without a network, the service isn't the problem.
  if (!state.isInternetReachable) return 'offline';
  // A late answer that succeeds ends the error by itself, though `isServiceLate` stays set.
  const isServiceAmiss = hasFailed(service) || (state.isServiceLate && !service.success);
  return isServiceAmiss ? 'uploadError' : 'sending';
}
