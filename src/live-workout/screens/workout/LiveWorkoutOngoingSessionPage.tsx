import { useState } from 'react';

import { usePageParams } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { getBatteryPercentage } from '#ui/devices';

import { useBandState } from '../heart-rate/useBandState';
import { PureLiveWorkoutOngoingSessionPage } from './PureLiveWorkoutOngoingSessionPage';

/** In percent. A band that has told its level, and then tells none, has run out. */
function useBatteryLevel(): number | undefined {
  const level = useStoreSelector(({ common }) =>
    getBatteryPercentage(common?.accessory.deviceInformation),
  );
  const [wasTold, setWasTold] = useState(false);
  if (level !== undefined && !wasTold) setWasTold(true);
  return level ?? (wasTold ? 0 : undefined);
}

/** A workout while it runs, and its details right after. */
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
