import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { daysSinceDate, formatShortDate } from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';
import { ChartLine, ChartPoints, HorizontalAxis, RivuzeChartFrame, VerticalAxis } from '#ui/charts';
import { formatFigureShort } from '#ui/numbers';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

import { calculateYDomainTicks, getGoalMetricUnit } from './chartValues';
import type { ProgressDataPoint } from './getWeeklyDataPointsForProgressWidget';
import { getDadeProgressWidgetTitleForGoal } from './goalTexts';
import { ProgressTitleBlock } from './ProgressTitleBlock';
import type { GenericPlanInput, TargetPlanInput } from './ProgressWidgetInput';
import { WIDGET_HEIGHT } from './states';

const PADDING = { top: rivuzeSpacing.base, right: rivuzeSpacing.medium, bottom: 32, left: 44 };
const LINE_WIDTH = 3;

function formatValue(goal: OutcomeGoalTypeEnum, value: number): string {
  const unit = getGoalMetricUnit(goal);
  return `${formatFigureShort(value, 1)}${unit === 'bpm' ? ' ' : ''}${unit}`;
}

/** Says how the figure has changed over a plan that is over. */
function describeChange(
  { goal, endDate }: GenericPlanInput | TargetPlanInput,
  points: readonly ProgressDataPoint[],
): string | undefined {
  const [first] = points;
  const last = points.at(-1);
  if (!first || !last || first === last || daysSinceDate(endDate) <= 0) return undefined;

  const change = formatValue(goal, Math.abs(last.y - first.y));
  if (change === formatValue(goal, 0)) return getString('progress_unchanged');
  return getString(last.y < first.y ? 'progress_down' : 'progress_up', { change });
}

interface ProgressWidgetFrameProps {
  plan: GenericPlanInput | TargetPlanInput;
  points: readonly ProgressDataPoint[];
  /** The newest point. It may be from long after the plan. */
  newest: ProgressDataPoint | undefined;
  /** The range of the value axis. */
  valueDomain: readonly [bottom: number, top: number];
  /** The target, which is drawn behind the line. */
  children?: ReactNode;
}

/** Shows the newest figure, and its chart over the weeks of the plan. */
export function ProgressWidgetFrame(props: ProgressWidgetFrameProps) {
  const { plan, points, newest, valueDomain, children } = props;
  const { goal, planLength, startDate, endDate } = plan;
  const color = goal === 'CARDIO_OVERALL' ? subjectColors.heart : subjectColors.body;
  const describePoint = (point?: ProgressDataPoint) => (point ? formatValue(goal, point.y) : '--');

  return (
    <View style={styles.widget}>
      <ProgressTitleBlock plan={plan} point={newest} change={describeChange(plan, points)} />
      <RivuzeChartFrame
        testID="progress-chart"
        height={WIDGET_HEIGHT}
        padding={PADDING}
        domain={{ x: [0, planLength], y: valueDomain }}
        accessibilityLabel={getString('progress_chart_accessibility_label', {
          metric: getDadeProgressWidgetTitleForGoal(goal) ?? '',
          first: describePoint(points[0]),
          last: describePoint(points.at(-1)),
        })}
      >
        <VerticalAxis
          tickValues={[...new Set(calculateYDomainTicks(valueDomain))]}
          labelStyle={rivuzeFontsV2.graphSmall}
        />
        <HorizontalAxis
          tickValues={[0, planLength]}
          labels={[startDate, endDate].map(formatShortDate)}
          labelStyle={rivuzeFontsV2.graphSmall}
        />
        {children}
        <ChartLine data={points} color={color} width={LINE_WIDTH} />
        <ChartPoints data={points} color={color} radius={LINE_WIDTH + 1} />
      </RivuzeChartFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { gap: rivuzeSpacing.base, backgroundColor: rivuzeColorsV2.primaryBackground },
});
