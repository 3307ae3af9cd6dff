import { useState } from 'react';

import { usePageParams } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { getBatteryPercentage } from '#ui/devices';

import { useBandState } from '../heart-rate/useBandState';
import { PureLiveWorkoutOngoingSessionPage } from './PureLiveWorkoutOngoingSessionPage';

/**
 * The band's battery level in percent. If the band stops telling its level, the battery is empty.
 */
function useBatteryLevel(): number | undefined {
  const level = useStoreSelector(({ common }) =>
    getBatteryPercentage(common?.accessory.deviceInformation),
  );
  const [wasTold, setWasTold] = useState(false);
  if (level !== undefined && !wasTold) setWasTold(true);
  return level ?? (wasTold ? 0 : undefined);
}

/** The page of a running workout, and of its details right after the end. */
export default function LiveWorkoutOngoingSessionPage() {
  const { sessionSubtype } = usePageParams<'LiveWorkoutOngoingSessionPage'>();
  const { bandState, accessoryStatus } = useBandState();
  const batteryLevel = useBatteryLevel();

  return (
    <PureLiveWorkoutOngoingSessionPage
      sessionSubtype={sessionSubtype}
      bandState={bandState}
      accessoryStatus={accessoryStatus}
      batteryLevel={batteryLevel}
    />
  );
}
