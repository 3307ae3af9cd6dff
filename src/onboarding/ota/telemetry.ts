import type { DeviceInformation } from '#connectivity/accessory';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import type { EntryTimes } from './machine/otaRules';
import type { OtaEvent, OtaState } from './machine/otaTransitions';

export const log = createLogger('OtaManager');

export const oobeMetrics = createMetrics({ serviceName: 'RivuzeAppOobe' });

export function logFailure(activity: string): (error: unknown) => void {
  return (error) => log.error(`${activity} failed: ${describeError(error)}`);
}

function recordTimeSince(metric: string, start: number | undefined) {
  if (start === undefined) return;
  oobeMetrics.recordDuration('oobeOtaDurations', metric, Date.now() - start);
}

export function recordTransition(event: OtaEvent, state: OtaState, enteredAt: EntryTimes): void {
  oobeMetrics.recordCounter('otaStates', state);
  oobeMetrics.recordCounter('otaStateTransitions', event);

  if (event === 'onStartTransmission') {
    recordTimeSince('DownloadingTime', enteredAt.otaDownloading);
  } else if (event === 'onTransmissionCompleted') {
    recordTimeSince('TransmissionTime', enteredAt.otaTransmitting);
  } else if (event === 'onOtaDone') {
    recordTimeSince('RebootingTime', enteredAt.otaTransmissionCompletedState);
    recordTimeSince('FromPerformOtaToReconnect', enteredAt.otaRequired);
  }
}

/**
 * Counts completed hops. Hops that are still open at the end of onboarding count as zero, so that
 * this gives success rates.
 */
export function recordOptionalHop(isCompleted: boolean, skippedByUser: boolean | null): void {
  const count = (method: string) => oobeMetrics.recordCounter(method, 'Count', Number(isCompleted));

  count('oobeOTAOptionalHopCompleted');
  if (skippedByUser === true) count('oobeOTAOptionalHopCompletedAfterSkip');
  else if (skippedByUser === false) count('oobeOTAOptionalHopCompletedAfterAccept');
  else if (isCompleted) count('oobeOTAOptionalHopCompletedBeforeUserAction');
}

export function recordBatteryDuringTransfer({ batteryStatus }: DeviceInformation): void {
  for (const status of ['CHARGING', 'FULL', 'DISCHARGING', 'UNKNOWN']) {
    const value = Number(status === batteryStatus);
    oobeMetrics.recordCounter('otaTransmittingBatteryStatus', status, value);
  }
}
