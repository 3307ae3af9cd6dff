/*
 * Turns the progress of sending into metrics, monitor events, analytics and log entries. The
 * sending hook calls it when a view appears, when a side has used up its attempts, and once at the
 * start for missing device information.
 */
import {
  getStoredAccessoryDeviceInformation,
  hasUserSkippedStoredAccessoryPairing,
} from '#connectivity/accessory';
import { HarmexMonitor } from '#native';
import { createLogger } from '#platform/utilities';

import {
  finishSetupWorkflowAnalyticEventLogger,
  finishSetupWorkflowMetrics as metrics,
} from '../telemetry';
import type { SendingView, Side } from './sendingState';

export const log = createLogger('SendProfilePage');

/**
 * The keys are the failure views of `viewOf`. A new one needs an entry here, or `reportView`
 * doesn't compile.
 */
const FAILURE_VIEWS = {
  rebootSheet: {
    counter: 'SendProfileAccessoryErrorSuggestRebootShown',
    event: 'oobe_send_profile_data_suggest_reboot_shown',
  },
  factoryReset: {
    counter: 'SendProfileAccessoryErrorSuggestFactoryResetShown',
    event: 'oobe_send_profile_data_suggest_factory_reset_shown',
  },
  uploadError: {
    counter: 'OobeErrorPageShown',
    event: 'oobe_send_profile_data_oobe_error_page_shown',
  },
} as const;

/**
 * Adds a 0 to each failure counter. A run that showed the error page once has the values 1 and 0
 * there.
 */
function reportSent(): void {
  for (const { counter } of Object.values(FAILURE_VIEWS))
    metrics.recordCounter('SendProfile', counter, 0);
  metrics.stopTimerAndRecordLatency('SendProfile');
  HarmexMonitor.postHarmexEvent('DeviceSetup', 'Complete');
}

/** Reports a view that has just appeared. */
export function reportView(view: SendingView): void {
  // Waiting and being offline are neither a result nor an error.
  if (view === 'sending' || view === 'offline') return;
  if (view === 'sent') return reportSent();

  const { counter, event } = FAILURE_VIEWS[view];
  metrics.recordCounter('SendProfile', counter);
  HarmexMonitor.postHarmexEvent('DeviceSetup', 'Error');
  void finishSetupWorkflowAnalyticEventLogger(event);
}

export function reportFailedSeries(side: Side): void {
  metrics.recordCounter('SendProfile', side === 'band' ? 'AccessoryError' : 'TelvoError');
}

/**
 * Missing information is only an error if the person didn't skip the pairing.
 */
export async function reportMissingDeviceInformation(): Promise<void> {
  if (await getStoredAccessoryDeviceInformation()) return;
  if (await hasUserSkippedStoredAccessoryPairing()) return;

  log.error("Can't get stored device info while user didn't skip pairing.");
  metrics.recordError('SendProfile', 'StoredAccessoryError');
}
