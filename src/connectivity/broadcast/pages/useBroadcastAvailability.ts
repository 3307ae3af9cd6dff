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

/**
 * Whether the broadcast is available. The band is asked when the page opens and at each connection,
 * as a card may lead here without the settings row.
 */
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
  // The last answer stays while the band is away. Each action then explains why it can't be done.
  if (broadcast.isBleFeatureSupportedByFirmware) return 'available';
  if (!isConnected) return 'notConnected';
  return hasAsked ? 'oldFirmware' : 'checking';
}
