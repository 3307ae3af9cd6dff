import { StyleSheet, View } from 'react-native';

import { ExperimentalRivuzeAnimatedCircleV4, RivuzeBasicScore } from '#ui/numbers';
import { rivuzeFontsV2 } from '#ui/tokens';

import { CELEBRATED_SCORE, describeScoreUnit, selectScoreUnit } from '../../landing/figures';
import { SleepFirework } from '../../pictures';

const SCORE_FONTS = {
  base: rivuzeFontsV2.numberLarge,
  large: rivuzeFontsV2.numberHuge,
  hero: rivuzeFontsV2.numberHero,
};

export interface SleepPointsCircleProps {
  score?: number | null;
  scoreDisplayType: keyof typeof SCORE_FONTS;
  /** With a new key, the ring fills again from the start. */
  resetAnimationInvalidationKey?: string;
}

/** A night's score, with its rating. It is as wide as its place. */
export function SleepPointsCircle(props: SleepPointsCircleProps) {
  const { score, scoreDisplayType, resetAnimationInvalidationKey } = props;
  const rating = selectScoreUnit(score);

  return (
    <View style={styles.place}>
      <ExperimentalRivuzeAnimatedCircleV4
        type="sleep"
        form="home-counter-ring"
        innerRingScore={score ?? 0}
        resetAnimationInvalidationKey={resetAnimationInvalidationKey}
        scoreCelebrationAnimation={(score ?? 0) >= CELEBRATED_SCORE ? SleepFirework : undefined}
      >
        <RivuzeBasicScore
          testID="sleep-score"
          score={score}
          unitSingular={rating}
          unitPlural={rating}
          unitAccessibilityLabel={describeScoreUnit(score)}
          scoreStyle={SCORE_FONTS[scoreDisplayType]}
          unitStyle={[rivuzeFontsV2.tiny, styles.rating]}
        />
      </ExperimentalRivuzeAnimatedCircleV4>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: '99%', alignSelf: 'center' },
  rating: { marginTop: 1 },
});
