import { isIOS } from '#native';
import { buildSettings } from '#platform/utilities';

const WORKFLOWS = {
  setUp: { android: 'bedsideSetUpHelpAndroidId', ios: 'bedsideSetUpHelpIosId' },
  wifi: { android: 'bedsideWifiHelpAndroidId', ios: 'bedsideWifiHelpIosId' },
  deviceOffline: { android: 'bedsideOfflineHelpAndroidId', ios: 'bedsideOfflineHelpIosId' },
} as const;

/**
 * The address of the help page about a problem, for this kind of phone. It's a parameter of
 * "SettingsHelpPage".
 */
export function getHelpPageAddress(subject: keyof typeof WORKFLOWS): string {
  const { android, ios } = WORKFLOWS[subject];
  const workflow = buildSettings.get(isIOS() ? ios : android);
  return `https://${buildSettings.get('surveyHost')}/csad/workflow/${encodeURIComponent(workflow)}`;
}
