import { emitOOBEStatusEvent, oobeMetrics, settingsMetrics, TAG } from '#bedside/device';
import { createLogger, describeError, monotonicNow } from '#platform/utilities';

import type { Milestone } from '../machine/SetUpEvent';
import type { SetUpState } from '../machine/SetUpState';

export const log = createLogger(TAG);

export const logFailure = (what: string) => (error: unknown) =>
  log.error(`${what} failed: ${describeError(error)}`);

/** Logs the steps, so that a failed set-up can be analyzed. */
export function logProgress(before: SetUpState, now: SetUpState): void {
  if (now.step !== before.step) log.info(`Set-up: ${now.step}`);
  if (now.failure && now.failure !== before.failure) {
    log.error(`Set-up: ${now.step} failed, ${now.failure}`);
  }
}

const { recordCounter, recordDuration } = oobeMetrics;

type Attempt = 'BTConnectionAttempt' | 'WiFiConnectionAttempt';

let startedAt = 0;
const startTimer = () => void (startedAt = monotonicNow());

function end(attempt: Attempt, isSuccessful: boolean) {
  if (isSuccessful) recordDuration(attempt, 'Latency', monotonicNow() - startedAt);
  recordCounter(attempt, 'SuccessRate', Number(isSuccessful));
}

/** Reports onboarding's progress. */
function reportStatus(status: 'started' | 'completed') {
  recordCounter('OOBE', status === 'started' ? 'StartCount' : 'CompletedCount', 1);
  emitOOBEStatusEvent(status).catch(logFailure('Reporting the set-up'));
}

const REPORTS: Record<Milestone, (state: SetUpState, code?: string) => void> = {
  started: () => reportStatus('started'),
  completed({ mode }) {
    recordCounter('OOBE', 'CompletedCount.AllFlows', 1);
    if (mode === 'onboarding') reportStatus('completed');
  },
  skipped: () => recordCounter('OOBE', 'Skip', 1),

  searching() {
    log.info('Discovering devices');
    recordCounter('BTConnectionState', 'Searching', 1);
  },
  searchTimedOut() {
    log.info('No device found');
    recordCounter('BTConnectionState', 'SearchTimedOut', 1);
  },
  severalFound() {
    log.info('Multiple devices found');
    recordCounter('BTConnectionState', 'WaitingUserSelection', 1);
  },
  autoConnecting() {
    log.info('Only one device found, auto-connecting');
    recordCounter('BTConnectionState', 'WaitingUserSelection', 0);
  },
  connecting() {
    log.info('Connecting device');
    recordCounter('BTConnectionState', 'Connecting', 1);
    startTimer();
  },
  connected() {
    log.info('Device connected');
    recordCounter('BTConnectionState', 'Connected', 1);
    end('BTConnectionAttempt', true);
  },
  connectionFailed({ mode, step }, code = 'UNKNOWN_ERROR') {
    const task = step === 'joining' ? 'provisioning' : 'connecting';
    log.error(`Setup failure while ${task} device: ${code}`);
    if (mode === 'wifiChange') {
      settingsMetrics.recordCounter('ChangeDeviceWiFiSetting', `ConnectionFailure.${code}`, 1);
    }
    if (step === 'joining') {
      recordCounter('WiFiConnectionState', 'SetupFailure', 1);
      end('WiFiConnectionAttempt', false);
      return;
    }
    recordCounter('BTConnectionState', 'ConnectionFailure', 1);
    recordCounter('BTConnectionState', `FailureCode.${code}`, 1);
    end('BTConnectionAttempt', false);
  },

  savedPasswordTaken: () =>
    recordCounter('WiFiConnectionState', 'ProvisioningConfiguredNetwork', 1),
  passwordGiven(_, saved) {
    recordCounter('WiFiConnectionState', 'PasswordSaveToCorvane', saved ? 1 : 0);
    recordCounter('WiFiConnectionState', 'ProvisioningUnconfiguredNetwork', 1);
  },
  joining() {
    log.info('Provisioning device');
    startTimer();
  },
  joined({ mode }) {
    log.info('Device provisioned');
    recordCounter('WiFiConnectionState', 'Provisioned', 1);
    end('WiFiConnectionAttempt', true);
    if (mode === 'wifiChange') {
      settingsMetrics.recordCounter('ChangeDeviceWiFiSetting', 'Success', 1);
    }
  },
  joiningFailed(_, code) {
    // Without a code, the device has reported no error: the call was rejected, or had no answer.
    if (code) {
      log.error(`WiFi error while provisioning device: ${code}`);
      recordCounter('WiFiConnectionState', 'WifiConnectionError', 1);
      recordCounter('WiFiConnectionState', `ConnectionFailure.${code}`, 1);
    }
    end('WiFiConnectionAttempt', false);
  },
};

/** Reports a milestone. `state` is the one in which it was reached. */
export function reportMilestone(milestone: Milestone, state: SetUpState, code?: string): void {
  REPORTS[milestone](state, code);
}
