import type { ActivityWorkoutSession } from '#activity/data';

export interface ActivitySessionDetailsBiometricListProps {
  session: ActivityWorkoutSession;
}

/** A workout's figures, below those of the camera. Not drawn yet. */
export function ActivitySessionDetailsBiometricList(
  _props: ActivitySessionDetailsBiometricListProps,
) {
  return null;
}
