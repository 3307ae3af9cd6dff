import { sendAppDomainLogEvent } from '#platform/analytics';
import { createMetrics } from '#platform/metrics';
import { createLogger } from '#platform/utilities';

export const log = createLogger('OobePairing');

export const pairingMetrics = createMetrics({ serviceName: 'RivuzeAppOobe' });

export function count(metric: string, value = 1): void {
  pairingMetrics.recordCounter('OobePairing', metric, value);
}

interface Element {
  page: 'HELP_MODAL' | 'HELP_WIZARD_PAGE_CHECK_BAND_PAIRING_STATUS';
  elementType: 'MODAL' | 'BUTTON';
  label: string;
}

export function logPairingImpression(element: Element): void {
  sendAppDomainLogEvent('oobe_pairing_impression', { ...element });
}

export function logPairingTap(element: Element): void {
  sendAppDomainLogEvent('oobe_pairing_interaction', { ...element, action: 'TAP' });
}
