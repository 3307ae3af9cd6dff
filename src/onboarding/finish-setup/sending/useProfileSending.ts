/*
 * Runs the attempts for both sides and keeps their state in one reducer. An attempt dispatches its
 * result, the new state starts the next attempt or ends the series, and the view derived from it
 * is reported and returned. The two sides share the reducer but have separate effects, so neither
 * waits for the other.
 */
import { useEffect, useEffectEvent, useReducer, type Dispatch } from 'react';

import type { UserProfile } from '#connectivity/profile';
import { logFailure } from '#onboarding/progress';
import { describeError, useNetworkStatus } from '#platform/utilities';

import { finishDurations } from '../finishDurations';
import { finishSetupWorkflowMetrics } from '../telemetry';
import { log, reportFailedSeries, reportMissingDeviceInformation, reportView } from './reports';
import {
  advance,
  hasFailed,
  INITIAL_STATE,
  shouldRetryUpload,
  viewOf,
  type SendingEvent,
  type SendingState,
  type Side,
} from './sendingState';
import { sendToBand } from './sendToBand';
import { sendToService } from './sendToService';

const SENDERS: Record<Side, (profile: UserProfile, onLate: () => void) => Promise<void>> = {
  band: sendToBand,
  // The service's sender reads the answers itself, so it ignores the profile.
  service: (_profile, onLate) => sendToService(onLate),
};

/** Starts an attempt whenever the state requires one, and again when the profile changes. */
function useAttempts(
  side: Side,
  profile: UserProfile,
  state: SendingState,
  dispatch: Dispatch<SendingEvent>,
) {
  const progress = state[side];
  // An effect event uses the latest profile without being a dependency. The fields below decide
  // when to send again, so a new object with equal values restarts nothing.
  const send = useEffectEvent((onLate: () => void) => SENDERS[side](profile, onLate));
  const { birthYear, gender, height, weight, deviceLocation } = profile;

  useEffect(() => {
    // The third failure changes `progress` for the last time in a series, so this reports once.
    if (hasFailed(progress)) reportFailedSeries(side);
  }, [side, progress]);

  useEffect(() => {
    if (!shouldRetryUpload(progress)) return undefined;
    let isWanted = true;

    async function attempt() {
      try {
        await send(() => isWanted && dispatch({ type: 'serviceLate' }));
        // A success counts even if another attempt has begun meanwhile.
        dispatch({ type: 'accepted', side });
      } catch (error) {
        log.warn(`The ${side} hasn't taken the profile: ${describeError(error)}`);
        // An attempt that was replaced may not use up one of the new one's three tries.
        if (isWanted) dispatch({ type: 'failed', side });
      }
    }

    // If each attempt fails at once, they start after about 0, 2 and 4 seconds.
    const delay = progress.retryCounter > 0 ? finishDurations.betweenAttempts : 0;
    const timer = setTimeout(() => void attempt(), delay);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [side, progress, dispatch, birthYear, gender, height, weight, deviceLocation]);
}

/** Sends the profile to the band and the health data service while the page is mounted. */
export function useProfileSending(profile: UserProfile) {
  const [state, dispatch] = useReducer(advance, INITIAL_STATE);
  // While the status is unknown, the network counts as reachable, so no offline message flashes
  // up.
  const isInternetReachable = useNetworkStatus()?.isInternetReachable ?? true;
  const view = viewOf(state);

  useEffect(() => {
    finishSetupWorkflowMetrics.startLatencyTimer('SendProfile');
    reportMissingDeviceInformation().catch(logFailure("Reading the band's information"));
    return () => finishSetupWorkflowMetrics.clearLatencyStartEvent('SendProfile');
  }, []);

  useEffect(() => dispatch({ type: 'networkChanged', isInternetReachable }), [isInternetReachable]);
  useEffect(() => reportView(view), [view]);
  useAttempts('band', profile, state, dispatch);
  useAttempts('service', profile, state, dispatch);

  return {
    state,
    view,
    clearUnsuccessfulRetryCount: () => dispatch({ type: 'tryAgain' }),
    onDismissRebootBottomSheet: () => dispatch({ type: 'rebootSheetDismissed' }),
  };
}
