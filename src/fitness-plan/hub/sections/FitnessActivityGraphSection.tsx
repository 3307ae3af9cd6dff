import { useEffect, useMemo, useState } from 'react';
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
import { usePfpDomain } from '#fitness-plan';
import { momentFromDate } from '#fitness-plan/base';
import { getPlanStartDateStr } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { createRelativeTimeWeek, translateToDateTime } from '#platform/relative-time';
import { PRESSED_OPACITY } from '#ui/base';
import { IcoInfo } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useDisplayOptions } from '../data/displayOptions';
import { fitnessPageAnalyticsEventLogger } from '../data/fitnessPageAnalyticsEventLogger';
import {
  useActivityWorkoutListData,
  type DailyIntensityScores,
} from '../data/useActivityWorkoutListData';
import { getWeeklyAdherenceDataFromRelativeTimeWeek, type Week } from '../data/weeks';
import { FitnessActivityGraphPlanWeekPicker } from './FitnessActivityGraphPlanWeekPicker';

const FitnessActivityGraphSectionHeader = () => (
  <View testID="fitness-activity-graph-section-header" style={styles.header}>
    <RivuzeText role="heading" aria-level={2} style={styles.title}>
      {getString('fitness_activity_graph_title')}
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
  week: Week;
  state: 'Loading' | 'Success' | 'Error';
  scores: DailyIntensityScores | null | undefined;
  hasTitle: boolean;
}

/** The axes alone, while the points are on their way, and for a week without any. */
function PointsGraph({ week, state, scores, hasTitle }: PointsGraphProps) {
  const start = translateToDateTime(week);
  const graph = valueOrNull(
    createActivityIntensityWeekTimelineGraphProps(
      scores ? { dailyIntensityScores: scores } : null,
      true,
      start,
    ),
  );
  return (
    <>
      {state === 'Error' && (
        <RivuzeText style={styles.error}>{getString('fitness_activity_graph_error')}</RivuzeText>
      )}
      {graph && (
        <ActivityIntensityWeekTimelineGraph
          {...graph}
          title={hasTitle ? getString('fitness_activity_graph_title') : ''}
        />
      )}
    </>
  );
}

type WeekGraphProps = Pick<PointsGraphProps, 'week' | 'hasTitle'>;

/** Of the workouts alone that have counted for the plan. */
function PlanPointsGraph(props: WeekGraphProps) {
  const { week } = props;
  const adherence = usePfpDomain((plan) => plan.adherence);
  const workouts = useMemo(
    () => getWeeklyAdherenceDataFromRelativeTimeWeek(week, adherence),
    [week, adherence],
  );
  const { state, intensityLevelDailyScores } = useActivityWorkoutListData(workouts);
  return <PointsGraph {...props} state={state} scores={intensityLevelDailyScores} />;
}

function AllPointsGraph(props: WeekGraphProps) {
  const { type, data } = BivoData.activityData.summaryData.use(props.week);
  return <PointsGraph {...props} state={type} scores={data?.dailyIntensityScores} />;
}

function Graph() {
  const options = useDisplayOptions('fitnessActivityGraph');
  const today = useMidnightRolloverLocalDateRefresh();
  const startDate = usePfpDomain(getPlanStartDateStr);
  // A new day shows its own week again.
  const [chosen, setChosen] = useState({ today, week: createRelativeTimeWeek(today) });
  if (chosen.today !== today) setChosen({ today, week: createRelativeTimeWeek(today) });
  const { week } = chosen;

  useEffect(() => {
    fitnessPageAnalyticsEventLogger.logFitnessPageActivityGraphImpressionEvent();
  }, []);

  const WeekGraph = options.showPfpAdheredActivityPointsOnly ? PlanPointsGraph : AllPointsGraph;
  return (
    <View style={styles.section}>
      {options.showSectionHeader && <FitnessActivityGraphSectionHeader />}
      {options.enablePlanWeekPicker && startDate !== undefined && (
        <FitnessActivityGraphPlanWeekPicker
          startTime={momentFromDate(startDate)}
          currentRelativeTime={week}
          setCurrentRelativeTime={(next) => setChosen({ today, week: next })}
        />
      )}
      <WeekGraph week={week} hasTitle={!options.showSectionHeader} />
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
