import { area, curveBasis, curveLinear } from 'd3-shape';
import { Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

import { isCachedPfpVersionBefore } from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { ChartLabel, ChartLine, useChart } from '#ui/charts';
import { formatFigureShort } from '#ui/numbers';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

import { getPostBeta3GradientForGoal } from './chartValues';

type Pair = readonly [number, number];

/** The range of the figure at one moment of the plan. */
interface RangePoint {
  x: number;
  ends: Pair;
}

/** The share of the change that is reached after half the time. Progress is faster at first. */
const SHARE_AT_HALF_TIME = 0.6;

/** A range that widens from the first figure to the target's two ends. */
function buildProjectedRangeData(first: number, ends: Pair, planLength: number): RangePoint[] {
  const after = (share: number): RangePoint['ends'] => [
    first + (ends[0] - first) * share,
    first + (ends[1] - first) * share,
  ];
  return [
    { x: 0, ends: after(0) },
    { x: planLength / 2, ends: after(SHARE_AT_HALF_TIME) },
    { x: planLength, ends: after(1) },
  ];
}

interface ProjectedRangeProps {
  goal: OutcomeGoalTypeEnum;
  /** The figure that the plan began with. */
  first: number;
  /** The two ends of the target. */
  ends: Pair;
  planLength: number;
}

/** Draws the expected range of the figure, week by week. */
export function ProjectedRange({ goal, first, ends, planLength }: ProjectedRangeProps) {
  const { x, y } = useChart();
  const isEarly = isCachedPfpVersionBefore('BETA 3');
  const gradientId = isEarly ? 'gradientStroke' : getPostBeta3GradientForGoal(goal);
  const color = isEarly ? rivuzeColorsV2.brand300 : subjectColors.body;

  const path = area<RangePoint>()
    .x((point) => x(point.x))
    .y0((point) => y(point.ends[0]))
    .y1((point) => y(point.ends[1]))
    .curve(isEarly ? curveLinear : curveBasis)(buildProjectedRangeData(first, ends, planLength));

  return (
    <G testID="projected-range">
      <Defs>
        <LinearGradient id={gradientId} x1="0%" y1="0%" x2="100%" y2="0%">
          <Stop offset={0} stopColor={color} stopOpacity={0.1} />
          <Stop offset={1} stopColor={color} stopOpacity={0.5} />
        </LinearGradient>
      </Defs>
      <Path d={path ?? undefined} fill={`url(#${gradientId})`} />
    </G>
  );
}

const BADGE = { width: 30, height: 15, radius: 5 };

/** Draws a line at the target that is the same for everybody, with the value at its end. */
export function StaticTarget({ value, planLength }: { value: number; planLength: number }) {
  const { x, y } = useChart();
  const left = x(planLength) - BADGE.width;
  const top = y(value) + rivuzeSpacing.micro;

  return (
    <G testID="static-target">
      <ChartLine
        data={[
          { x: 0, y: value },
          { x: planLength, y: value },
        ]}
        color={rivuzeColorsV2.brand300}
      />
      <Rect
        x={left}
        y={top}
        width={BADGE.width}
        height={BADGE.height}
        rx={BADGE.radius}
        fill={rivuzeColorsV2.brand300}
      />
      <ChartLabel
        x={left + BADGE.width / 2}
        y={top + BADGE.height / 2}
        anchor="middle"
        text={formatFigureShort(value, 0)}
        style={{ ...rivuzeFontsV2.graphTiny, color: rivuzeColorsV2.coreDark }}
      />
    </G>
  );
}
