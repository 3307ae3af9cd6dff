import type { PageName } from '#core/navigation';

import type { SetUpState, SetUpStep } from './SetUpState';

const PAGES = {
  sideOfBed: 'NocturoSideOfBedPage',
  placement: 'NocturoPlacementPage',
  pluggingIn: 'NocturoConnectionStartPage',
  bluetooth: 'NocturoBluetoothPermissionPage',
  location: 'NocturoLocationPermissionPage',
  searching: 'NocturoBTConnectionPage',
  choosing: 'NocturoBTConnectionPage',
  connecting: 'NocturoBTConnectionPage',
  networks: 'NocturoNetworkListPage',
  password: 'NocturoWifiLoginPage',
  joining: 'NocturoWifiConnectionPage',
  associating: 'NocturoWifiConnectionPage',
  wakeUpTime: 'NocturoWakeUpTimePage',
  firstAlarm: 'NocturoFirstAlarmPage',
} satisfies Partial<Record<SetUpStep, PageName>>;

export type SetUpPageName = (typeof PAGES)[keyof typeof PAGES] | 'NocturoWifiConnectionErrorPage';

/**
 * The page of a state. Undefined if the present page stays: during the phone's first check, or
 * after the end.
 */
export function pageOf({
  step,
  failure,
  isPermissionMissing,
}: SetUpState): SetUpPageName | undefined {
  if (failure) return 'NocturoWifiConnectionErrorPage';
  if (step === 'done') return undefined;
  const isAsking = (step === 'bluetooth' || step === 'location') && !isPermissionMissing;
  return isAsking ? undefined : PAGES[step];
}
