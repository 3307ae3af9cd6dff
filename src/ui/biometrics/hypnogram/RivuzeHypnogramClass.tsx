import { useMemo } from 'react';
import { G, Line, Svg } from 'react-native-svg';

import { rivuzeSpacing } from '#ui/tokens';

import { getLaneTop, RivuzeHypnogramControls, RivuzeHypnogramXAxisControls } from './controls';
import { HypnogramLanes } from './HypnogramLanes';
import { LaneLabels, TimeLabels } from './labels';
import type { HypnogramStage, Night } from './night';
import { createRivuzeHypnogramTicks } from './timeline';

interface RivuzeHypnogramClassProps {
  hypnogramWidth: number;
  /** The width of the lanes. They only have names if this leaves `swimLaneLeftOffset` for them. */
  swimLaneWidth: number;
  stages: readonly HypnogramStage[];
  data: Night;
  pickedId?: string | undefined;
}

const { swimLaneLeftOffset, xAxisTickHeight, xAxisTickWidth, xAxisTickColor } =
  RivuzeHypnogramControls;

const TIME_AXIS_HEIGHT =
  xAxisTickHeight + RivuzeHypnogramXAxisControls.xAxisLabelTopOffset + rivuzeSpacing.tiny;

/**
 * The chart as a mere drawing with a given width. It takes no touches, and screen readers skip it.
 */
export function RivuzeHypnogramClass(props: RivuzeHypnogramClassProps) {
  const { hypnogramWidth, swimLaneWidth, stages, data, pickedId } = props;
  const intervals = data?.intervals;
  const ticks = useMemo(
    () => createRivuzeHypnogramTicks(intervals, swimLaneWidth),
    [intervals, swimLaneWidth],
  );

  const graphHeight = getLaneTop(stages.length);
  const hasNames = Math.round(hypnogramWidth - swimLaneWidth) >= swimLaneLeftOffset;
  const half = xAxisTickWidth / 2;

  return (
    <Svg width={hypnogramWidth} height={graphHeight + TIME_AXIS_HEIGHT} aria-hidden>
      {hasNames && <LaneLabels stages={stages} />}
      <G transform={`translate(${hasNames ? swimLaneLeftOffset : 0} 0)`}>
        <HypnogramLanes data={data} stages={stages} width={swimLaneWidth} pickedId={pickedId} />
        {ticks.map((tick) => {
          // The first and the last label must not be cut off.
          const x = Math.min(Math.max(tick.x, half), swimLaneWidth - half);
          return (
            <Line
              key={tick.iso}
              x1={x}
              x2={x}
              y1={graphHeight}
              y2={graphHeight + xAxisTickHeight}
              stroke={xAxisTickColor}
              strokeWidth={xAxisTickWidth}
            />
          );
        })}
        <TimeLabels points={ticks} graphHeight={graphHeight} swimLaneWidth={swimLaneWidth} />
      </G>
    </Svg>
  );
}
