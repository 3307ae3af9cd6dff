import { G, Rect } from 'react-native-svg';

import type { GraphPoint, GraphSetting } from '#biometrics/graph-data';
import { ChartLabel, ChartPoints, useChart } from '#ui/charts';
import { isFigure } from '#ui/numbers';
import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

interface HighlightPointProps {
  point: GraphPoint;
  settings: readonly GraphSetting[];
  /**
   * A value near the last x of the line. It decides up to where a point counts as near the start.
   */
  thresholdBasis: number;
  windowWidth: number;
}

const FLYOUT = { width: 60, height: 24, rx: 6 };
const DROP_ONTO_THE_LINE = 5;
/** No heart rate zone's color, since the figure stands above lines in any of them. */
const COLOR = rivuzeColorsV2.coreDark;
const LABEL_STYLE = {
  color: rivuzeColorsV2.coreWhite,
  fontFamily: fontsV2.orlenMono.regular,
  fontSize: 13,
};

/** The room that the flyout needs above its point. */
export const FLYOUT_ROOM = FLYOUT.height + rivuzeSpacing.small;

/** Near the start of the line, the flyout steps aside from the vertical axis. */
function getShift({ point, thresholdBasis, windowWidth }: HighlightPointProps) {
  const { width } = FLYOUT;
  const threshold = thresholdBasis > width ? width : thresholdBasis / (windowWidth / width);
  return point.x <= threshold ? width / 2 - point.x : 0;
}

/** The highest heart rate of a line, with its figure above it. */
export function HighlightPoint(props: HighlightPointProps) {
  const { point, settings } = props;
  const { x, y, plot } = useChart();
  if (!isFigure(point.y)) return null;

  const isInLine = settings.includes('InsertMaxInTheLine');
  const wantedLeft = x(point.x) + getShift(props) - FLYOUT.width / 2;
  const left = Math.max(0, Math.min(wantedLeft, plot.right - FLYOUT.width));
  const top = Math.max(0, y(point.y) - FLYOUT_ROOM + (isInLine ? DROP_ONTO_THE_LINE : 0));

  return (
    <G>
      {!isInLine && <ChartPoints data={[point]} color={COLOR} radius={1} />}
      {settings.includes('ShowHighlightPointLabel') && (
        <G>
          <Rect testID="graph-flyout" {...FLYOUT} x={left} y={top} fill={COLOR} stroke={COLOR} />
          <ChartLabel
            x={left + FLYOUT.width / 2}
            y={top + FLYOUT.height / 2}
            text={getString('beats_per_minute', { value: point.y })}
            style={LABEL_STYLE}
          />
        </G>
      )}
    </G>
  );
}
