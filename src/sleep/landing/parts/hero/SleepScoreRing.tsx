import { RivuzeAnimatedCircleV4, RivuzeHeroScore } from '#ui/numbers';

import { SleepFirework } from '../../../pictures';
import { CELEBRATED_SCORE, describeScoreUnit, selectScoreUnit } from '../../figures';

interface SleepScoreRingProps {
  score: number | null;
  /** Of several nights. Only a single one is celebrated. */
  isAverage?: boolean;
  /** For another one the ring fills anew. */
  uniqueTimeWindowIdentifier: string;
  onPress: () => void;
}

export function SleepScoreRing({ score, isAverage = false, ...props }: SleepScoreRingProps) {
  const rating = selectScoreUnit(score);
  const isCelebrated = !isAverage && score !== null && score >= CELEBRATED_SCORE;

  return (
    <RivuzeAnimatedCircleV4
      type="sleep"
      form="counter-ring"
      innerRingScore={score ?? 0}
      resetAnimationInvalidationKey={props.uniqueTimeWindowIdentifier}
      scoreCelebrationAnimation={isCelebrated ? SleepFirework : undefined}
    >
      <RivuzeHeroScore
        testID="sleep-hero"
        score={score}
        unitSingular={rating}
        unitPlural={rating}
        unitAccessibilityLabel={describeScoreUnit(score, isAverage)}
        onPress={props.onPress}
      />
    </RivuzeAnimatedCircleV4>
  );
}
