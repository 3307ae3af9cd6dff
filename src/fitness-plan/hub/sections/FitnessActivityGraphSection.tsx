import type { DateTime } from 'luxon';
import { use, useEffect, useMemo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import {
  ActivityIntensityWeekTimelineGraph,
  createActivityIntensityWeekTimelineGraphProps,
} from '#activity/graphs';
import {
  BivoData,
  interimExtractFeatureAttributeValueOrNull as valueOrNull,
  useMidnightRolloverLocalDateRefresh,
} from '#biometrics/data';
import { navigate } from '#core/navigation';
import { getWeekOfPlan, usePfpDomain } from '#fitness-plan';
import { getPlanLengthInWeeks, getStartOfRunningPlan, PlanOfPage } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { createRelativeTimeWeek, translateToDateTime } from '#platform/relative-time';
import { PRESSED_OPACITY } from '#ui/base';
import { IcoInfo } from '#ui/icons';
import { inCapitals } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useDisplayOptions } from '../data/displayOptions';
import { fitnessPageAnalyticsEventLogger } from '../data/fitnessPageAnalyticsEventLogger';
import {
  useActivityWorkoutListData,
  type DailyIntensityScores,
} from '../data/useActivityWorkoutListData';
import { getCountedWorkouts, getFirstDayOfWeek } from '../data/weeks';
import { FitnessActivityGraphPlanWeekPicker } from './FitnessActivityGraphPlanWeekPicker';

const FitnessActivityGraphSectionHeader = () => (
  <View testID="fitness-activity-graph-section-header" style={styles.header}>
    <RivuzeText role="heading" aria-level={2} style={styles.title}>
      {inCapitals(getString('fitness_activity_graph_title'))}
    </RivuzeText>
    <Pressable
      role="button"
      testID="fitness-activity-graph-section-header-link"
      aria-label={getString('fitness_activity_graph_title_accessibility_label')}
      onPress={() => navigate('ActivityScoreInformationPage')}
      style={({ pressed }) => [styles.info, pressed && styles.pressed]}
    >
      <IcoInfo width={ICON_SIZE} height={ICON_SIZE} />
    </Pressable>
  </View>
);

interface PointsGraphProps {
  firstDay: DateTime;
  state: 'Loading' | 'Success' | 'Error';
  scores: DailyIntensityScores | null | undefined;
  hasTitle: boolean;
}

/** The week's points. While they load, and for a week without any, only the axes show. */
function PointsGraph({ firstDay, state, scores, hasTitle }: PointsGraphProps) {
  const isTold = use(PlanOfPage)?.hasFailed;
  const graph = valueOrNull(
    createActivityIntensityWeekTimelineGraphProps(
      scores ? { dailyIntensityScores: scores } : null,
      true,
      firstDay,
    ),
  );
  return (
    <>
      {state === 'Error' && !isTold && (
        <RivuzeText role="alert" style={styles.error}>
          {getString('fitness_activity_graph_error')}
        </RivuzeText>
      )}
      {graph && (
        <ActivityIntensityWeekTimelineGraph
          {...graph}
          title={hasTitle ? inCapitals(getString('fitness_activity_graph_title')) : ''}
        />
      )}
    </>
  );
}

interface WeekGraphProps {
  today: DateTime;
  hasTitle: boolean;
}

/** The points of workouts that have counted for the plan, by the plan's own weeks. */
function PlanPointsGraph({ startDate, today, hasTitle }: WeekGraphProps & { startDate: string }) {
  const { enablePlanWeekPicker } = useDisplayOptions('fitnessActivityGraph');
  const adherence = usePfpDomain((plan) => plan.adherence);
  const length = usePfpDomain(getPlanLengthInWeeks) ?? Infinity;
  // On the day after the plan's last one, the service may not have ended it yet.
  const lastWeek = Math.min(getWeekOfPlan(startDate), length);
  // On a new day, the graph returns to the present week.
  const [chosen, setChosen] = useState({ today, week: lastWeek });
  if (chosen.today !== today) setChosen({ today, week: lastWeek });
  const { week } = chosen;

  const firstDay = getFirstDayOfWeek(startDate, week);
  const workouts = useMemo(
    () => getCountedWorkouts(startDate, week, adherence),
    [startDate, week, adherence],
  );
  const { state, intensityLevelDailyScores } = useActivityWorkoutListData(workouts);
  return (
    <>
      {enablePlanWeekPicker && (
        <FitnessActivityGraphPlanWeekPicker
          week={week}
          lastWeek={lastWeek}
          firstDay={firstDay}
          onChange={(next) => setChosen({ today, week: next })}
        />
      )}
      <PointsGraph
        firstDay={firstDay}
        state={state}
        scores={intensityLevelDailyScores}
        hasTitle={hasTitle}
      />
    </>
  );
}

function AllPointsGraph({ today, hasTitle }: WeekGraphProps) {
  const week = useMemo(() => createRelativeTimeWeek(today), [today]);
  const { type, data } = BivoData.activityData.summaryData.use(week);
  const scores = data?.dailyIntensityScores;
  const firstDay = translateToDateTime(week);
  return <PointsGraph firstDay={firstDay} state={type} scores={scores} hasTitle={hasTitle} />;
}

/** The graph for people with and without a plan. Without one, all points count. */
function Graph() {
  const options = useDisplayOptions('fitnessActivityGraph');
  const today = useMidnightRolloverLocalDateRefresh();
  const startDate = usePfpDomain(getStartOfRunningPlan);
  const props = { today, hasTitle: !options.showSectionHeader };

  useEffect(() => {
    fitnessPageAnalyticsEventLogger.logFitnessPageActivityGraphImpressionEvent();
  }, []);

  return (
    <View style={styles.section}>
      {options.showSectionHeader && <FitnessActivityGraphSectionHeader />}
      {options.showPfpAdheredActivityPointsOnly && startDate !== undefined ? (
        <PlanPointsGraph key={startDate} startDate={startDate} {...props} />
      ) : (
        <AllPointsGraph {...props} />
      )}
    </View>
  );
}

/** A week's points by day and intensity. */
export function FitnessActivityGraphSection() {
  const { renderGraphSection } = useDisplayOptions('fitnessActivityGraph');
  return renderGraphSection ? <Graph /> : null;
}

const ICON_SIZE = 20;

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.base },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: rivuzeSpacing.outsideGutter,
  },
  title: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.brandText },
  info: {
    width: minTouchSize,
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: PRESSED_OPACITY },
  error: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
