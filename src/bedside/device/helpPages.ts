import { isIOS } from '#native';
import { buildSettings } from '#platform/utilities';

const WORKFLOWS = {
  setUp: { android: 'bedsideSetUpHelpAndroidId', ios: 'bedsideSetUpHelpIosId' },
  wifi: { android: 'bedsideWifiHelpAndroidId', ios: 'bedsideWifiHelpIosId' },
  deviceOffline: { android: 'bedsideOfflineHelpAndroidId', ios: 'bedsideOfflineHelpIosId' },
} as const;

/** The help for what doesn't work, as this phone needs it: for "SettingsHelpPage". */
export function getHelpPageAddress(subject: keyof typeof WORKFLOWS): string {
  const { android, ios } = WORKFLOWS[subject];
  const workflow = buildSettings.get(isIOS() ? ios : android);
  return `https://${buildSettings.get('surveyHost')}/csad/workflow/${encodeURIComponent(workflow)}`;
}
