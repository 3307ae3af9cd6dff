import { G, Line, Rect, Svg } from 'react-native-svg';

import {
  getLaneTop,
  type HypnogramData,
  HypnogramLanes,
  type HypnogramPoint,
  type HypnogramStage,
  RivuzeHypnogramControls,
  RivuzeHypnogramLaneControls,
} from '#ui/biometrics';
import { ChartLabel } from '#ui/charts';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { EDGE_WIDTH } from './measures';

interface NightDrawingProps {
  data: HypnogramData | null | undefined;
  stages: readonly HypnogramStage[];
  swimLaneWidth: number;
  ticks: readonly HypnogramPoint[];
}

const { xAxisTickHeight, xAxisTickWidth, xAxisTickColor } = RivuzeHypnogramControls;
const { swimLaneHeight, swimLaneSpacing } = RivuzeHypnogramLaneControls;

const NAME_STYLE = {
  fontFamily: fontsV2.orlen.regular,
  fontSize: rivuzeFontsV2.graphMicro.fontSize,
};

/** A night's lanes between two edge blocks. The left block holds the lanes' names. */
export function NightDrawing({ data, stages, swimLaneWidth, ticks }: NightDrawingProps) {
  const height = getLaneTop(stages.length);
  const edge = { width: EDGE_WIDTH, height, fill: rivuzeColorsV2.core100 };

  return (
    <Svg width={swimLaneWidth + 2 * EDGE_WIDTH} height={height + xAxisTickHeight} aria-hidden>
      <Rect {...edge} x={0} />
      <Rect {...edge} x={EDGE_WIDTH + swimLaneWidth} />
      <G transform={`translate(${EDGE_WIDTH} ${swimLaneSpacing / 2})`}>
        {stages.map(({ stage, title }, lane) => (
          <ChartLabel
            key={stage}
            x={-rivuzeSpacing.tiny}
            y={getLaneTop(lane) + swimLaneHeight / 2}
            anchor="end"
            text={title}
            style={NAME_STYLE}
          />
        ))}
        <HypnogramLanes data={data} stages={stages} width={swimLaneWidth} />
      </G>
      {ticks.map(({ iso, x }) => (
        <Line
          key={iso}
          testID="hypnogram-tick"
          x1={EDGE_WIDTH + x}
          x2={EDGE_WIDTH + x}
          y1={height}
          y2={height + xAxisTickHeight}
          stroke={xAxisTickColor}
          strokeWidth={xAxisTickWidth}
        />
      ))}
    </Svg>
  );
}
