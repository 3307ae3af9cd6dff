import { useEffect, useEffectEvent, useMemo } from 'react';

import type { ActivityWorkoutSession } from '#activity/data';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeBiometricList } from '#ui/lists';

import { ActivitySessionInteractiveWorkout } from '../camera-workout/ActivitySessionInteractiveWorkout';
import { createBiometricRows } from './biometricRows';
import { logViewEvent } from './logViewEvent';

const { getString } = liveWorkoutLocalization;

const GROUPS = [
  ['time', 'activity_details_time_section_title'],
  ['movement', 'activity_details_movement_section_title'],
  ['heartRate', 'activity_details_heart_rate_section_title'],
] as const;

export interface ActivitySessionDetailsBiometricListProps {
  session: ActivityWorkoutSession;
}

/** A workout's figures. They are below those of the camera. */
export function ActivitySessionDetailsBiometricList({
  session,
}: ActivitySessionDetailsBiometricListProps) {
  const rows = useMemo(() => createBiometricRows(session), [session]);

  const logView = useEffectEvent(() =>
    logViewEvent(session.startTime, session.workoutsAIMovementsV2 !== null),
  );
  useEffect(() => logView(), [session.sessionId]);

  return (
    <>
      <ActivitySessionInteractiveWorkout workoutsAIMovements={session.workoutsAIMovementsV2} />
      {GROUPS.map(
        ([group, title]) =>
          rows[group].length > 0 && (
            <RivuzeBiometricList
              key={group}
              headerTitle={getString(title)}
              itemProps={rows[group]}
            />
          ),
      )}
    </>
  );
}
