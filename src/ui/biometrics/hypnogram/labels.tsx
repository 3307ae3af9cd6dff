import { G, Text } from 'react-native-svg';

import { hourMinuteMeridiem } from '../hourMinuteMeridiem';
import {
  getLaneTop,
  RivuzeHypnogramControls,
  RivuzeHypnogramXAxisControls as xAxis,
  RivuzeHypnogramYAxisControls as yAxis,
} from './controls';
import type { HypnogramStage } from './night';
import { type HypnogramPoint, toMillis } from './timeline';

export function LaneLabels({ stages }: { stages: readonly HypnogramStage[] }) {
  return stages.map(({ title }, lane) => (
    <Text
      key={`y-axis-label-${title}`}
      x={0}
      y={yAxis.yAxisLabelsTopOffset + getLaneTop(lane)}
      fill={yAxis.yAxisLabelColor}
      fontSize={yAxis.yAxisLabelFontSize}
      fontFamily={yAxis.yAxisLabelFontFamily}
    >
      {title}
    </Text>
  ));
}

interface TimeLabelsProps {
  points: readonly HypnogramPoint[];
  graphHeight: number;
  swimLaneWidth: number;
}

const widthOf = (text: string) => 2 * xAxis.xAxisLabelRightOffsetUnit * text.length;

/** The point closest to the mean time. Of two equally close ones, it's the earlier. */
function findMiddle(points: readonly HypnogramPoint[]) {
  const times = points.map(({ iso }) => toMillis(iso));
  const mean = times.reduce((sum, time) => sum + time, 0) / times.length;
  const distances = times.map((time) => Math.abs(time - mean));
  return points[distances.indexOf(Math.min(...distances))];
}

function placeLabels({ points, swimLaneWidth }: TimeLabelsProps) {
  const [first, ...later] = points;
  const last = later.at(-1);
  if (!first || !last) return [];

  const start = { text: hourMinuteMeridiem(first.iso), x: 0 };
  const endText = hourMinuteMeridiem(last.iso);
  const end = { text: endText, x: swimLaneWidth - widthOf(endText) };

  const middle = later.length > 1 && findMiddle(points);
  if (!middle) return [start, end];

  // In a nap, the only whole hour may be right beside one end.
  const text = hourMinuteMeridiem(middle.iso, true);
  const x = middle.x - widthOf(text) / 2;
  const hasRoom = x > widthOf(`${start.text} `) && x + widthOf(`${text} `) < end.x;
  return hasRoom ? [start, { text, x }, end] : [start, end];
}

/** The labels for the night's start, middle and end, positioned from the left edge of the lanes. */
export function TimeLabels(props: TimeLabelsProps) {
  const y = props.graphHeight + RivuzeHypnogramControls.xAxisTickHeight + xAxis.xAxisLabelTopOffset;

  return (
    <G>
      {placeLabels(props).map(({ text, x }, index) => (
        <Text
          key={index}
          x={x}
          y={y}
          fill={xAxis.xAxisLabelColor}
          fontSize={xAxis.xAxisLabelFontSize}
          fontFamily={xAxis.xAxisLabelFontFamily}
        >
          {text}
        </Text>
      ))}
    </G>
  );
}
