import type { ActivityWorkoutSchemaData } from '#activity/data';
import type { SessionSubtype } from '#platform/health-data';

export interface ActivitySessionDetailsHealthBenefitsCardProps {
  sessionSubtype: SessionSubtype | null;
  gender: ActivityWorkoutSchemaData['gender'];
}

/** Not drawn yet. */
export function ActivitySessionDetailsHealthBenefitsCard(
  _props: ActivitySessionDetailsHealthBenefitsCardProps,
) {
  return null;
}
