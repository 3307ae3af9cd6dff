import { RelatedLabsWidget } from '#programs';

import { getRecommendedWorkoutsIds } from '../../assessments/correctives';
import type { SessionDataResult } from '../../base/records';
import { braskLocalization } from '../../strings';

interface RecommendedWorkoutsProps {
  newest: SessionDataResult;
  /** Called right before a workout's page opens. */
  onLeave: () => void;
}

/**
 * Shows the workouts that suit the newest assessment. A day with one of them counts as exercised.
 */
export function RecommendedWorkouts({ newest, onLeave }: RecommendedWorkoutsProps) {
  const ids = getRecommendedWorkoutsIds([newest]);
  if (ids.length === 0) return null;

  return (
    <RelatedLabsWidget
      domains={['ACTIVITY']}
      customFilters={ids.map((value) => ({ type: 'WorkoutId', value }))}
      embeddedPageName="BraskDomainPage"
      title={braskLocalization.getString('recommended_workouts_title')}
      onCardPress={onLeave}
    />
  );
}
