import { aiwLocalization } from '#camera-workouts/strings';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { formatFigure, isFigure, RivuzeNumberLockup } from '#ui/numbers';

import { Figure } from './Figure';

interface EarnedPointsComponentProps {
  earnedPoints?: number | null;
  loading: boolean;
}

function getPointsText(points: number | null | undefined): string {
  if (!isFigure(points)) return '--';
  return points > 0 ? `+${formatFigure(points)}` : formatFigure(points);
}

export const EarnedPointsComponent = ({ earnedPoints, loading }: EarnedPointsComponentProps) => (
  <Figure caption={aiwLocalization('CONGRATULATIONS_SCORE_RECAP_EARNED')}>
    <RivuzeSkeletonLoading loading={loading} testID="earned-points-loading-id">
      <RivuzeNumberLockup
        size="large"
        linesOfText={1}
        valueUnitPairs={[
          {
            value: getPointsText(earnedPoints),
            unit: aiwLocalization('CONGRATULATIONS_SCORE_RECAP_PTS').toLocaleLowerCase(),
          },
        ]}
      />
    </RivuzeSkeletonLoading>
  </Figure>
);
