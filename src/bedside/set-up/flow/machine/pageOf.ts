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

/** Nothing when the page in front stays: the phone is still asked, or the set-up is over. */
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
