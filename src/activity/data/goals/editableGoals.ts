import { useCallback } from 'react';

import { OrvelBandDeviceType, OrvelVistelDeviceType } from '#connectivity/accessory';
import { DeviceCapabilityStore } from '#connectivity/devices';
import { getState, useStoreSelector, type RootDomainState } from '#core/store';
import { useAsyncLoader } from '#platform/loading';

import {
  expectsBandBiometricsAsync,
  useExpectsBandBiometrics,
} from '../support/expectsBandBiometrics';

const CAPABILITY = 'Fitness.HandleTotalActivityScoreGoals';

const selectBand = (state: RootDomainState) => state.common?.accessory.deviceInformation;
const hasScreen = (state: RootDomainState) =>
  selectBand(state)?.deviceType === OrvelVistelDeviceType;

/** The band that texts speak of: the one without a screen, unless the other is stored. */
export function getLocalizationDeviceType() {
  return hasScreen(getState()) ? OrvelVistelDeviceType : OrvelBandDeviceType;
}

async function deviceSupportsEditableGoals(serialNumber = ''): Promise<boolean> {
  const band = selectBand(getState());
  if (!band) return false;
  const device = { deviceType: band.deviceType, serialNumber };
  return DeviceCapabilityStore.supportsCapabilityForDevice(device, CAPABILITY);
}

/** False until the answer is there. Another band is another question. */
function useDeviceSupportsEditableGoals(): boolean {
  const serialNumber = useStoreSelector((state) => selectBand(state)?.serialNumber);
  const ask = useCallback(() => deviceSupportsEditableGoals(serialNumber), [serialNumber]);
  return useAsyncLoader(ask, false).value;
}

/** A band with a screen shows the goal itself, so it has to know of one that a person has set. */
function isEditable(band: { isExpected: boolean; hasScreen: boolean; supports: boolean }) {
  return band.isExpected && (band.supports || !band.hasScreen);
}

/** Whether the person may set a weekly goal of their own. */
export function useIsCustomActivityWeeklyScoreGoalsEnabled(): boolean {
  return isEditable({
    supports: useDeviceSupportsEditableGoals(),
    isExpected: useExpectsBandBiometrics(),
    hasScreen: useStoreSelector(hasScreen),
  });
}

export async function isCustomActivityWeeklyScoreGoalsEnabled(): Promise<boolean> {
  return isEditable({
    // A question that fails counts as a no.
    supports: await deviceSupportsEditableGoals(selectBand(getState())?.serialNumber).catch(
      () => false,
    ),
    isExpected: await expectsBandBiometricsAsync(),
    hasScreen: hasScreen(getState()),
  });
}
