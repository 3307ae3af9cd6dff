import { aiwLocalization } from '#camera-workouts/strings';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { createNumberLockupFormatPropsPoints, isFigure, RivuzeNumberLockup } from '#ui/numbers';

import { Figure } from './Figure';

interface EarnedPointsComponentProps {
  earnedPoints?: number | null;
  loading: boolean;
}

function describePoints(points?: number | null) {
  const [{ value, unit }] = createNumberLockupFormatPropsPoints(points).valueUnitPairs;
  return { value: isFigure(points) && points > 0 ? `+${value}` : value, unit };
}

export const EarnedPointsComponent = ({ earnedPoints, loading }: EarnedPointsComponentProps) => (
  <Figure caption={aiwLocalization('CONGRATULATIONS_SCORE_RECAP_EARNED')}>
    <RivuzeSkeletonLoading loading={loading} testID="earned-points-loading-id">
      <RivuzeNumberLockup
        size="large"
        linesOfText={1}
        valueUnitPairs={[describePoints(earnedPoints)]}
      />
    </RivuzeSkeletonLoading>
  </Figure>
);
