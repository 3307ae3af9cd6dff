import { useEffect, useState } from 'react';

import { mapDeviceType, OrvelDevice3, type DeviceName } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';
import { getChosenDeviceName, logFailure } from '#onboarding/progress';

/**
 * The device that is being set up: the bedside device if it was chosen, and otherwise the paired
 * band. Undefined until the choice was read.
 */
export function useSetUpDevice(): DeviceName | undefined {
  const [isBedside, setIsBedside] = useState<boolean>();
  const deviceFromStatum = useStoreSelector(({ common }) =>
    mapDeviceType(common?.accessory.deviceInformation?.deviceType),
  );

  useEffect(() => {
    void getChosenDeviceName()
      .catch(logFailure('Reading the chosen device'))
      .then((chosen) => setIsBedside(chosen === OrvelDevice3));
  }, []);

  if (isBedside === undefined) return undefined;
  return isBedside ? OrvelDevice3 : deviceFromStatum;
}
