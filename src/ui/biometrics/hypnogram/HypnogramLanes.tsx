import { useMemo } from 'react';
import { G, Line, Rect } from 'react-native-svg';

import { disabledOpacity } from '#ui/tokens';

import { getLaneTop, RivuzeHypnogramLaneControls } from './controls';
import type { HypnogramStage, Night } from './night';
import { layOutSegments, type Segment } from './segments';

interface HypnogramLanesProps {
  data: Night;
  /** The stages of the lanes, from top to bottom. */
  stages: readonly HypnogramStage[];
  width: number;
  /** The id of the selected segment. All others fade. */
  pickedId?: string | undefined;
}

const { swimLaneHeight, swimLaneColor, intervalCornerRadius } = RivuzeHypnogramLaneControls;

function SegmentBar({ lane, left, right, color }: Segment) {
  return (
    <Rect
      testID="hypnogram-segment"
      x={left}
      y={getLaneTop(lane)}
      width={right - left}
      height={swimLaneHeight}
      rx={Math.min(intervalCornerRadius, (right - left) / 2)}
      fill={color}
    />
  );
}

/**
 * Draws the night's stages without labels, as part of a vector drawing. They begin at its origin.
 */
export function HypnogramLanes({ data, stages, width, pickedId }: HypnogramLanesProps) {
  const segments = useMemo(() => layOutSegments(data, stages, width), [data, stages, width]);
  // The bars are memoized, because a restless night has a thousand, and they don't change while a
  // finger moves.
  const bars = useMemo(
    () => segments.map((segment, index) => <SegmentBar key={index} {...segment} />),
    [segments],
  );
  const picked = segments.find(({ id }) => id === pickedId);

  return (
    <G>
      {stages.map(({ stage }, lane) => {
        const y = getLaneTop(lane) + swimLaneHeight / 2;
        return <Line key={stage} x1={0} x2={width} y1={y} y2={y} stroke={swimLaneColor} />;
      })}
      <G opacity={picked ? disabledOpacity : 1}>{bars}</G>
      {picked && <SegmentBar {...picked} />}
    </G>
  );
}
