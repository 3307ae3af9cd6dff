/*
 * Draws the pinned tiles of the home feed. `ActvityHomeFeedPinnedBiometric` looks up the display
 * of the biometric and picks `ScoreTile` or a plain `Tile`; `ScoreTile` only works out the footer
 * and spoken label from the week's summary, then leaves the rest to `Tile`. The figure itself
 * comes from today's summary in both cases.
 */
import { extractQuantityValue, useIsCustomActivityWeeklyScoreGoalsEnabled } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { getGoalFromPoints, interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { RivuzePinnedMetricCard } from '#home/cards';

import { usePresentPeriods, useWatchedSummary } from '../../useWatchedSummary';
import type { PinnedBiometricData } from '../cards';
import { PINNED_DISPLAYS } from './displays';

const { getString } = activityLocalization;

interface TileProps extends PinnedBiometricData {
  footer: string;
  spokenLabel?: string;
}

function Tile({ biometric, metricName, footer, spokenLabel }: TileProps) {
  const { extractFeature, unit, headerAsset, testID, onPress } = PINNED_DISPLAYS[biometric];
  const { summary, isLoading } = useWatchedSummary(usePresentPeriods().today);
  // Where there is a summary but no value, steps show 0, as `value ?? 0` fills it in, while a
  // heart rate shows the empty state.
  const value = summary && extractQuantityValue(extractFeature(summary));
  // 0 steps are possible, but a heart rate of 0 means that there is none.
  const isMissing = !summary || (unit === 'HEART_RATE' && !value);

  return (
    <RivuzePinnedMetricCard
      {...{ headerAsset, testID, onPress, isLoading, metricName, spokenLabel }}
      footerLabel={footer}
      metricValueAndUnit={isMissing ? { unit: 'EMPTY' } : { value: value ?? 0, unit }}
    />
  );
}

/** The tile with today's points. Below them it shows the week's, against its goal: "120/150". */
function ScoreTile(props: PinnedBiometricData) {
  const { summary } = useWatchedSummary(usePresentPeriods().thisWeek);
  const isCustom = useIsCustomActivityWeeklyScoreGoalsEnabled();
  // Until the week's summary is there, a fixed label stands in for the progress.
  if (!summary) {
    return (
      <Tile
        {...props}
        footer={getString('pinned_biometric_score_footer')}
        spokenLabel={getString('pinned_biometric_score_spoken')}
      />
    );
  }

  const score = interimExtractFeatureAttributeValueOrNull(summary.biometrics.ActivityScore);
  const points = score?.getDisplayTotalPoints(true) ?? 0;
  // Without a score the points are 0 and the goal comes from `getGoalFromPoints(0)`, so the footer
  // still has both numbers.
  const goal = score?.getCurrentGoal(false, isCustom) ?? getGoalFromPoints(points);
  return (
    <Tile
      {...props}
      footer={`${points}/${goal}`}
      spokenLabel={getString('pinned_biometric_score_of_goal_spoken', { points, goal })}
    />
  );
}

export function ActvityHomeFeedPinnedBiometric(props: PinnedBiometricData) {
  const { footerKey } = PINNED_DISPLAYS[props.biometric];
  // Among the displays, only `Score` has no footer key.
  if (!footerKey) return <ScoreTile {...props} />;
  return <Tile {...props} footer={getString(footerKey)} />;
}
