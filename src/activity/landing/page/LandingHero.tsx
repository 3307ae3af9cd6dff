import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import {
  useActivitySummary,
  useExpectsBandBiometrics,
  useIsCustomActivityWeeklyScoreGoalsEnabled,
  type ActivitySummarySchema,
} from '#activity/data';
import { activityLocalization, type ActivityStringKey } from '#activity/strings';
import { interimExtractFeatureAttributeValueOrNull, WEEKLY_POINTS_GOALS } from '#biometrics/data';
import { useLastSyncTimeString } from '#connectivity/sync';
import { navigate } from '#core/navigation';
import { useAskAgain } from '#platform/loading';
import {
  createRelativeTimeWeek,
  timeWindowContainsNow,
  type TimeWindow,
} from '#platform/relative-time';
import { useNetworkStatus } from '#platform/utilities';
import {
  createNumberLockupFormatPropsCount,
  getActivityRingAnimation,
  getActivityRingConfig,
  RivuzeAnimatedCircleV4,
  RivuzeHeroCardLayout,
  RivuzeHeroScore,
  RivuzeHeroSecondaryMetric,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { readBiometric } from '../biometrics';

const { getString } = activityLocalization;

const DEFAULT_ACTIVITY_SCORE_GOAL = WEEKLY_POINTS_GOALS[0];
const HIGHLIGHTED_FROM = 300;

const selectScoreStyleByScoreValue = (score: number | null) =>
  score !== null && score >= HIGHLIGHTED_FROM ? styles.highScore : undefined;

const openGoal = () => navigate('ActivityGoalsSettingsPage');
const openScoreInformation = () => navigate('ActivityScoreInformationPage');

function Figure(props: { label: ActivityStringKey; value?: number | null; onPress?: () => void }) {
  return (
    <RivuzeHeroSecondaryMetric
      metricLabel={getString(props.label)}
      numberLockupFormatProps={createNumberLockupFormatPropsCount(props.value)}
      onPress={props.onPress}
    />
  );
}

/** Says how old the figures are. With a network, they are updated after each sync. */
function LastSyncWhileOffline() {
  const lastSync = useLastSyncTimeString();
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const hasBand = useExpectsBandBiometrics();
  return isOffline && hasBand && <RivuzeText style={styles.lastSync}>{lastSync}</RivuzeText>;
}

interface LandingHeroProps {
  summary: ActivitySummarySchema;
  timeWindow: TimeWindow;
  today: DateTime;
}

/**
 * The figure at the top. A week's points are compared with its own goal, and those of a day or
 * month with this week's.
 */
export function LandingHero({ summary, timeWindow, today }: LandingHeroProps) {
  const isWeek = summary.type === 'W';
  const isCustom = useIsCustomActivityWeeklyScoreGoalsEnabled();
  const week = useActivitySummary(createRelativeTimeWeek(isWeek ? timeWindow.middleTime : today));
  // The page itself asks again for the period that it shows.
  const lacksWeek = !isWeek && week.state === 'Error';
  useAskAgain(lacksWeek ? 'failed' : undefined, () => void week.refresh());
  const weekScore = interimExtractFeatureAttributeValueOrNull(
    week.summary?.biometrics.ActivityScore,
  );

  const goal = weekScore?.getFirstOrCustomGoal(isCustom);
  const ringGoal = goal ?? DEFAULT_ACTIVITY_SCORE_GOAL;
  const score = readBiometric(summary, 'activityCompositeScore', timeWindow).value;
  const points = score ?? 0;

  const toGo =
    isWeek && timeWindowContainsNow(timeWindow) && weekScore?.getRemainingPoints(isCustom);
  const isDayOfThisWeek = summary.type === 'D' && timeWindow.middleTime.hasSame(today, 'week');
  const unit =
    summary.type === 'M'
      ? {
          unitSingular: getString('landing_hero_unit_week_average'),
          unitPlural: getString('landing_hero_unit_week_average'),
          unitAccessibilityLabel: getString('landing_hero_unit_week_average_accessibility_label'),
        }
      : {
          unitSingular: getString('landing_hero_unit_singular'),
          unitPlural: getString('landing_hero_unit_plural'),
        };

  return (
    <View style={styles.hero}>
      <RivuzeHeroCardLayout
        leftContent={
          <RivuzeAnimatedCircleV4
            type="activity"
            form="counter-ring"
            innerRingScore={points}
            scoreConfigs={getActivityRingConfig(ringGoal)}
            scoreAnimationConfig={getActivityRingAnimation(ringGoal, points)}
            resetAnimationInvalidationKey={timeWindow}
          >
            <RivuzeHeroScore
              {...unit}
              testID="activity-hero"
              score={score}
              scoreStyle={selectScoreStyleByScoreValue(score)}
              onPress={openScoreInformation}
            />
          </RivuzeAnimatedCircleV4>
        }
        rightContent={
          <>
            <Figure
              label={isWeek ? 'landing_hero_goal' : 'landing_hero_weekly_goal'}
              value={goal}
              onPress={isCustom ? openGoal : undefined}
            />
            {!!toGo && (
              <Figure
                label={points < ringGoal ? 'landing_hero_to_go' : 'landing_hero_to_next_goal'}
                value={toGo}
              />
            )}
            {isDayOfThisWeek && (
              <Figure
                label="landing_hero_this_week"
                value={weekScore?.getDisplayTotalPoints(true)}
              />
            )}
            <Figure label="landing_hero_workouts" value={summary.workouts?.length} />
          </>
        }
      />
      {timeWindowContainsNow(timeWindow) && <LastSyncWhileOffline />}
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { paddingHorizontal: rivuzeSpacing.outsideGutter, paddingBottom: rivuzeSpacing.base },
  lastSync: {
    ...rivuzeFontsV2.small,
    marginTop: rivuzeSpacing.base,
    color: rivuzeColorsV2.secondaryText,
    textAlign: 'center',
  },
  highScore: { color: rivuzeColorsV2.brand600 },
});
