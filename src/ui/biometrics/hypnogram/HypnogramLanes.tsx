import { useMemo } from 'react';
import { G, Line, Rect } from 'react-native-svg';

import { disabledOpacity } from '#ui/tokens';

import { getLaneTop, RivuzeHypnogramLaneControls } from './controls';
import type { HypnogramStage, Night } from './night';
import { layOutSegments } from './segments';

interface HypnogramLanesProps {
  data: Night;
  /** From the top. */
  stages: readonly HypnogramStage[];
  width: number;
  /** All other segments fade. */
  pickedId?: string | undefined;
}

const { swimLaneHeight, swimLaneColor, intervalCornerRadius } = RivuzeHypnogramLaneControls;

/** The night's stages without any label, for a vector drawing. They begin at its origin. */
export function HypnogramLanes({ data, stages, width, pickedId }: HypnogramLanesProps) {
  const segments = useMemo(() => layOutSegments(data, stages, width), [data, stages, width]);

  return (
    <G>
      {stages.map(({ stage }, lane) => {
        const y = getLaneTop(lane) + swimLaneHeight / 2;
        return <Line key={stage} x1={0} x2={width} y1={y} y2={y} stroke={swimLaneColor} />;
      })}
      {segments.map(({ id, lane, left, right, color }, index) => (
        <Rect
          key={index}
          testID="hypnogram-segment"
          x={left}
          y={getLaneTop(lane)}
          width={right - left}
          height={swimLaneHeight}
          rx={Math.min(intervalCornerRadius, (right - left) / 2)}
          fill={color}
          opacity={pickedId === undefined || pickedId === id ? 1 : disabledOpacity}
        />
      ))}
    </G>
  );
}
