import { OrvelSolvyDeviceType } from '#connectivity/accessory';
import { createCohortixHook, isFeatureEnabledForCustomer } from '#platform/configuration';
import type { RelativeTime } from '#platform/relative-time';

import { useNightInProcess } from '../data/processing';
import type { SleepSourceAttributes } from '../data/summary';

const GATE = {
  alphaCohortix: { cohortixId: 'SLEEP_RIVUZE_577423', launchTreatment: 'T1' },
  betaCohortix: { cohortixId: 'SLEEP_RIVUZE_577940', launchTreatment: 'T1' },
  storeCohortix: { cohortixId: 'SLEEP_RIVUZE_577941', launchTreatment: 'T1' },
};

const READINESS = {
  featureIsReadyForAlpha: true,
  featureIsReadyForBeta: true,
  featureIsReadyForStore: true,
};

/** Whether the bedside device's nights can be edited. */
const shouldShow2p3pEditableSleep = (): Promise<boolean> =>
  isFeatureEnabledForCustomer(GATE, READINESS);

const useIsBedsideEditingLaunched = createCohortixHook(shouldShow2p3pEditableSleep);

/** No night can be edited while the service is working on it. */
export const useShouldShowEditableSleep = (relativeTime: RelativeTime): boolean =>
  useNightInProcess(relativeTime) === undefined;

export const isFromBedsideDevice = (source: SleepSourceAttributes | undefined): boolean =>
  source?.type === 'Device' && source.deviceTypeId === OrvelSolvyDeviceType;

/** Whether this night was recorded by the bedside device, and can be edited. */
export function useShouldShow2p3pEditableSleep(
  relativeTime: RelativeTime,
  source: SleepSourceAttributes | undefined,
): boolean {
  const isLaunched = useIsBedsideEditingLaunched();
  const mayEdit = useShouldShowEditableSleep(relativeTime);
  return isFromBedsideDevice(source) && isLaunched && mayEdit;
}
