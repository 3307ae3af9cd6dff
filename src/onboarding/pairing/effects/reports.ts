import { Connectivity, type Accessory } from '#connectivity/accessory';
import { HarmexMonitor, isAndroid, type HarmexState } from '#native';
import { logFailure } from '#onboarding/progress';
import { sendAppDomainLogEvent as logEvent } from '#platform/analytics';

import type { Milestone } from '../machine/vocabulary';
import { count, log, logPairingImpression, pairingMetrics } from './telemetry';

type Latency =
  | 'ScanToAutoConnect'
  | 'ScanToChoice'
  | 'SessionCreation'
  | 'ConnectToKeys'
  | 'ConnectToPaired'
  | 'Link'
  | 'LinkFailure'
  | 'PostLink';

const start = (...names: Latency[]) =>
  names.forEach((name) => pairingMetrics.startLatencyTimer(name));
const record = (...names: Latency[]) =>
  names.forEach((name) => pairingMetrics.stopTimerAndRecordLatency(name));
const drop = (...names: Latency[]) =>
  names.forEach((name) => pairingMetrics.clearLatencyStartEvent(name));
const post = (state: HarmexState) => HarmexMonitor.postHarmexEvent('DeviceSetup', state);

function reportFailure(error: string): void {
  logEvent('oobe_rossel_pair_failure', { error });
  post('Error');
}

function recordCannotConnectViewShown(status: 'SESSION_FAILED' | 'LINK_FAILED'): void {
  count(`${status === 'LINK_FAILED' ? 'Link' : 'Session'}Failed.CannotConnectViewShown`);
  logEvent(`oobe_pairing_${status.toLowerCase()}_cannot_connect_shown`);
}

function countFailed(...metrics: string[]): void {
  for (const metric of ['Pairing', ...metrics]) count(metric, 0);
}

/**
 * Counts the bands with which the phone is still bonded, as they are a common reason for an empty
 * scan.
 */
async function countBondedDevices(): Promise<void> {
  const devices = await Connectivity.getBondedDevices();
  count('HasBondedDevice', Number(devices.some(({ name }) => /^(Corvane|Orvel)/.test(name))));
}

function reportHelpButton(): void {
  logEvent('oobe_rossel_pair_help_button');
  count('HelpSheet');
}

export const REPORTS: Record<Milestone, (band?: Accessory) => void> = {
  scanStarted() {
    start('ScanToAutoConnect', 'ScanToChoice');
    drop('LinkFailure');
    post('Initializing');
    log.info('Started scanning');
  },
  scanEndedEmpty: () => count('ScanFoundNothing', 1),
  scanEndedWithBands: () => count('ScanFoundNothing', 0),
  scanFailed() {
    count('ScanFoundNothing', 1);
    post('Error');
  },
  scanTimedOut: () => logEvent('oobe_rossel_pair_scan_timeout'),
  scanTimedOutEmpty() {
    post('Error');
    if (isAndroid()) countBondedDevices().catch(logFailure('Listing the bonded devices'));
  },
  scanRetried() {
    logEvent('oobe_rossel_pair_scan_retry');
    count('ScanRetry');
  },
  scanInterrupted: () => drop('SessionCreation', 'PostLink', 'ConnectToPaired'),

  autoConnected() {
    log.info('Start auto connect');
    logEvent('oobe_rossel_pair_start_auto_connect');
    record('ScanToAutoConnect');
    drop('ScanToChoice');
  },
  chosenInList() {
    record('ScanToChoice');
    drop('ScanToAutoConnect');
  },
  choiceLeftToSystem: () => drop('ScanToAutoConnect', 'ScanToChoice'),
  bondFailed: () => reportFailure('SelectFailed'),

  connectionRequested(band) {
    logEvent('oobe_rossel_pair_scan_select_accessory');
    start('ConnectToPaired', 'SessionCreation', 'ConnectToKeys');
    post('Active');
    log.info(`Connecting accessory: ${band?.name}`);
  },
  sessionConnected() {
    count('Session', 1);
    record('SessionCreation');
  },
  sessionFailed() {
    reportFailure('ConnectionFailed');
    countFailed('Session', 'SuccessRate');
    drop('SessionCreation', 'ConnectToPaired');
    recordCannotConnectViewShown('SESSION_FAILED');
  },
  sessionRecoveryStarted(band) {
    log.info(
      `Attempting to recover a Released/Failed session for accessoryToConnect ${band?.name}`,
    );
    count('SessionRecovery');
    post('Active');
  },
  sessionRecoveryFailed: () => log.warn('Session recovery failed'),
  reconnectedOnIOS() {
    log.warn('Recovery: Attempting to reconnect with accessoryToConnect');
    count('IOSReconnect');
  },

  linkRequested() {
    record('ConnectToKeys');
    start('Link');
  },
  linked() {
    log.warn('Link complete. Adding stored accessory');
    logEvent('oobe_rossel_pair_success');
    record('Link', 'LinkFailure');
    start('PostLink');
    count('Link', 1);
    count('SuccessRate', 1);
  },
  linkedAgain: () =>
    log.info('Ignoring duplicate post-link actions since they have already succeeded.'),
  linkFailed() {
    reportFailure('LinkFailed');
    countFailed('Link', 'SuccessRate');
    drop('Link');
    start('LinkFailure');
    recordCannotConnectViewShown('LINK_FAILED');
  },
  linkRetried() {
    count('LinkRetry');
    post('Active');
  },
  linkFailedAmongSeveral: () => logEvent('oobe_band_pair_error_multipleband'),

  paired() {
    record('PostLink', 'ConnectToPaired');
    count('PostLink', 1);
    count('Pairing', 1);
    post('UserConfiguring');
  },
  postLinkFailed() {
    reportFailure('FirmwareVersionInfoExchangeFailed');
    countFailed('PostLink');
    drop('PostLink', 'ConnectToPaired');
    recordCannotConnectViewShown('LINK_FAILED');
  },

  helpOpened() {
    reportHelpButton();
    logPairingImpression({
      page: 'HELP_MODAL',
      elementType: 'MODAL',
      label: 'Having trouble pairing?',
    });
  },
  helpClosed: reportHelpButton,
  wizardOpened: () =>
    logPairingImpression({
      page: 'HELP_WIZARD_PAGE_CHECK_BAND_PAIRING_STATUS',
      elementType: 'MODAL',
      label: 'Pairing help',
    }),
};
