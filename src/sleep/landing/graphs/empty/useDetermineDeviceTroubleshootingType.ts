import { useEffect, useState } from 'react';

import { DeviceResolver } from '../../figures';

export type DeviceTroubleshootingType = 'Band' | 'Bedside' | 'Mixed' | 'None';

async function determineType(): Promise<DeviceTroubleshootingType> {
  const [hasBand, hasBedsideDevice] = await Promise.all([
    DeviceResolver.hasBandDeviceType(),
    DeviceResolver.hasBedsideDeviceType(),
  ]);
  if (hasBand) return hasBedsideDevice ? 'Mixed' : 'Band';
  return hasBedsideDevice ? 'Bedside' : 'None';
}

/** With what the person could have slept. Nothing while that isn't known. */
export function useDetermineDeviceTroubleshootingType(): DeviceTroubleshootingType | undefined {
  const [type, setType] = useState<DeviceTroubleshootingType>();
  useEffect(() => void determineType().then(setType), []);
  return type;
}
