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

/**
 * The type of band for texts. It's the band without a screen, unless the one with a screen is
 * stored.
 */
export function getLocalizationDeviceType() {
  return hasScreen(getState()) ? OrvelVistelDeviceType : OrvelBandDeviceType;
}

async function deviceSupportsEditableGoals(serialNumber = ''): Promise<boolean> {
  const band = selectBand(getState());
  if (!band) return false;
  const device = { deviceType: band.deviceType, serialNumber };
  return DeviceCapabilityStore.supportsCapabilityForDevice(device, CAPABILITY);
}

/**
 * Whether the band supports goals that can be changed. False until the answer arrives. Another band
 * is asked again.
 */
function useDeviceSupportsEditableGoals(): boolean {
  const serialNumber = useStoreSelector((state) => selectBand(state)?.serialNumber);
  const ask = useCallback(() => deviceSupportsEditableGoals(serialNumber), [serialNumber]);
  return useAsyncLoader(ask, false).value;
}

/**
 * Whether the goal can be changed. A band with a screen shows the goal, so it has to support
 * personal ones.
 */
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
    // If the band can't be asked, it counts as not supporting this.
    supports: await deviceSupportsEditableGoals(selectBand(getState())?.serialNumber).catch(
      () => false,
    ),
    isExpected: await expectsBandBiometricsAsync(),
    hasScreen: hasScreen(getState()),
  });
}
