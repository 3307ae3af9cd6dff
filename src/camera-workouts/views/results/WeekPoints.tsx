import { StyleSheet } from 'react-native';

import { aiwLocalization } from '#camera-workouts/strings';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeAnimatedCircleV4, RivuzeBasicScore } from '#ui/numbers';
import { rivuzeFontsV2 } from '#ui/tokens';

import { Figure } from './Figure';

const DIAMETER = 96;

export const WeekPoints = ({ points, loading }: { points?: number; loading: boolean }) => (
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

const styles = StyleSheet.create({
  loadingRing: { overflow: 'hidden', borderRadius: DIAMETER / 2 },
  unit: { ...rivuzeFontsV2.capsTiny, marginTop: 0 },
});
