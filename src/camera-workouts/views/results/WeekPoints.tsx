import { StyleSheet } from 'react-native';

import { useWeeklyGoals } from '#activity/data';
import { aiwLocalization } from '#camera-workouts/strings';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { getActivityRingConfig, RivuzeAnimatedCircleV4, RivuzeBasicScore } from '#ui/numbers';
import { rivuzeFontsV2 } from '#ui/tokens';

import { Figure } from './Figure';

const DIAMETER = 96;

export function WeekPoints({ points, loading }: { points?: number; loading: boolean }) {
  const { first: goal } = useWeeklyGoals(points ?? 0);

  return (
    <Figure caption={aiwLocalization('CONGRATULATIONS_SCORE_RECAP_WEEK')}>
      <RivuzeSkeletonLoading
        loading={loading}
        testID="week-score-points-loading-id"
        containerStyle={loading && styles.loadingRing}
      >
        <RivuzeAnimatedCircleV4
          type="activity"
          form="counter-ring"
          size={DIAMETER}
          innerRingScore={points ?? 0}
          scoreConfigs={getActivityRingConfig(goal)}
        >
          <RivuzeBasicScore
            score={points}
            unitSingular={aiwLocalization('CONGRATULATIONS_SCORE_RECAP_PT')}
            unitPlural={aiwLocalization('CONGRATULATIONS_SCORE_RECAP_PTS')}
            scoreStyle={rivuzeFontsV2.numberExtraLarge}
            unitStyle={styles.unit}
            testID="session-results-hero-score"
          />
        </RivuzeAnimatedCircleV4>
      </RivuzeSkeletonLoading>
    </Figure>
  );
}

const styles = StyleSheet.create({
  loadingRing: { overflow: 'hidden', borderRadius: DIAMETER / 2 },
  unit: { ...rivuzeFontsV2.capsTiny, marginTop: 0 },
});
