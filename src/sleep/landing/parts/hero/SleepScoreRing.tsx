/*
 * Draws a sleep score as a number inside an animated ring, with fireworks for a single night that
 * scores high enough. Both the word for the score and the spoken label are derived from the same
 * score.
 */
import { RivuzeAnimatedCircleV4, RivuzeHeroScore } from '#ui/numbers';

import { SleepFirework } from '../../../pictures';
import { CELEBRATED_SCORE, describeScoreUnit, selectScoreUnit } from '../../figures';

interface SleepScoreRingProps {
  score: number | null;
  /** The score of several nights. Only a single night is celebrated. */
  isAverage?: boolean;
  /** With another identifier, the ring fills again. */
  uniqueTimeWindowIdentifier: string;
  onPress: () => void;
}

export function SleepScoreRing({ score, isAverage = false, ...props }: SleepScoreRingProps) {
  const rating = selectScoreUnit(score);
  // The threshold itself counts: a night of 85 is celebrated, one of 84 is not. A missing score is
  // ruled out first, and below it draws the ring at 0 while the number still gets null.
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
