import type { ActivityWorkoutSession } from '#activity/data';
import type { SessionSubtype } from '#platform/health-data';

export interface ActivitySessionOverviewProps {
  session: ActivityWorkoutSession;
  /** Without it, the type can't be changed. */
  onActivityTypeUpdate?: (subtype: SessionSubtype) => void;
}

/** Type and times of a workout. Not drawn yet. */
export function ActivitySessionOverview(_props: ActivitySessionOverviewProps) {
  return null;
}
