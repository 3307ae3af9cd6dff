import { RelatedLabsWidget } from '#programs';

import { getRecommendedWorkoutsIds } from '../../assessments/correctives';
import type { SessionDataResult } from '../../base/records';
import { braskLocalization } from '../../strings';

interface RecommendedWorkoutsProps {
  newest: SessionDataResult;
  /** Right before a workout's page opens. */
  onLeave: () => void;
}

/** The workouts that suit the newest assessment. Whoever does one has exercised that day. */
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
