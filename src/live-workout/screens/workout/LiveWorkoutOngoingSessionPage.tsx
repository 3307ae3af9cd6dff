import { usePageParams } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { getBatteryPercentage } from '#ui/devices';

import { useBandState } from '../heart-rate/useBandState';
import { PureLiveWorkoutOngoingSessionPage } from './PureLiveWorkoutOngoingSessionPage';

/** A workout while it runs, and its details right after. */
export default function LiveWorkoutOngoingSessionPage() {
  const { sessionSubtype } = usePageParams<'LiveWorkoutOngoingSessionPage'>();
  const { bandState, accessoryStatus } = useBandState();
  const batteryLevel = useStoreSelector(({ common }) =>
    getBatteryPercentage(common?.accessory.deviceInformation),
  );

  return (
    <PureLiveWorkoutOngoingSessionPage
      sessionSubtype={sessionSubtype}
      bandState={bandState}
      accessoryStatus={accessoryStatus}
      batteryLevel={batteryLevel}
    />
  );
}
