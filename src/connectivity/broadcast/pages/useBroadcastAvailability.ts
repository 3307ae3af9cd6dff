import { use, useEffect, useState } from 'react';

import { useStoreSelector } from '#core/store';

import { BleBroadcastSettingContext } from '../setting/BleBroadcastSettingContext';

export type Availability =
  | 'available'
  | 'checking'
  | 'notOffered'
  | 'noBand'
  | 'notConnected'
  | 'oldFirmware';

/** Asks at the opening and at each connection: a card may lead here, past the settings row. */
export function useBroadcastAvailability(): Availability {
  const { fetchCurrentIsBroadcastingBle, ...broadcast } = use(BleBroadcastSettingContext);
  const isConnected = useStoreSelector(
    ({ common }) => common?.accessory.accessoryStatus === 'Connected',
  );
  const hasBand = useStoreSelector(({ common }) => Boolean(common?.accessory.accessory));
  const [hasAsked, setHasAsked] = useState(false);

  useEffect(() => {
    let isCurrent = true;
    void fetchCurrentIsBroadcastingBle().then(() => isCurrent && setHasAsked(true));
    return () => {
      isCurrent = false;
      setHasAsked(false);
    };
  }, [fetchCurrentIsBroadcastingBle, isConnected]);

  if (!broadcast.isBleFeatureEnabled) return 'notOffered';
  if (!hasBand) return 'noBand';
  // What is known stays while the band is away: each action then tells why it can't be done.
  if (broadcast.isBleFeatureSupportedByFirmware) return 'available';
  if (!isConnected) return 'notConnected';
  return hasAsked ? 'oldFirmware' : 'checking';
}
