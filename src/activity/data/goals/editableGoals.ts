import { useEffect, useState } from 'react';

import { OrvelBandDeviceType, OrvelVistelDeviceType } from '#connectivity/accessory';
import { DeviceCapabilityStore } from '#connectivity/devices';
import { getState, useStoreSelector, type RootDomainState } from '#core/store';
import { describeError, Log } from '#platform/utilities';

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

/** A question that fails counts as a no. */
async function deviceSupportsEditableGoals(): Promise<boolean> {
  const band = selectBand(getState());
  if (!band) return false;
  try {
    const device = { deviceType: band.deviceType, serialNumber: band.serialNumber ?? '' };
    return await DeviceCapabilityStore.supportsCapabilityForDevice(device, CAPABILITY);
  } catch (error) {
    Log.warn('ActivityGoals', `The band's capabilities aren't known: ${describeError(error)}`);
    return false;
  }
}

/** False until the answer is there. It is asked once, and again only for another band. */
function useDeviceSupportsEditableGoals(): boolean {
  const serialNumber = useStoreSelector((state) => selectBand(state)?.serialNumber);
  const [answer, setAnswer] = useState({ serialNumber, supports: false });

  useEffect(() => {
    let isCurrent = true;
    void deviceSupportsEditableGoals().then((supports) => {
      if (isCurrent) setAnswer({ serialNumber, supports });
    });
    return () => {
      isCurrent = false;
    };
  }, [serialNumber]);

  return answer.supports && answer.serialNumber === serialNumber;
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
    supports: await deviceSupportsEditableGoals(),
    isExpected: await expectsBandBiometricsAsync(),
    hasScreen: hasScreen(getState()),
  });
}
