import { alarmsAndSettingsDomainLogEvent, EVENT_DOMAIN_NAME } from '#bedside/alarms';
import type { AnalyticsAttributes } from '#platform/analytics';

const COMMON = { domainName: EVENT_DOMAIN_NAME, merchandiseStatus: '0' };

/** Logs that a sheet was shown. `objectValue` is its title. */
export function logSheetShown(attributes: {
  eventDescription: string;
  objectName: string;
  objectValue: string;
}): void {
  const shown = { objectType: 'MODAL', isPressable: '1', isVisible: '1' };
  void alarmsAndSettingsDomainLogEvent('IMPRESSION', { ...COMMON, ...shown, ...attributes });
}

export function logInteraction(attributes: AnalyticsAttributes): void {
  void alarmsAndSettingsDomainLogEvent('INTERACTION', { ...COMMON, ...attributes });
}
