import { Rect, Text } from 'react-native-svg';

import { BiometricGenericBarGraph, type GenericBarLabelProps } from '#biometrics/graphs';
import {
  preStyleSheetFontStylesV2,
  rivuzeColorsV2,
  rivuzeSpacing,
  subjectColors,
} from '#ui/tokens';

const MOST_BARS = 4;
const CORNER_RADIUS = 4;
const HEIGHT = 200;

const { numberSmall, unitSmall } = preStyleSheetFontStylesV2;

/** The widths of characters in points, as text in a drawing can't be measured. */
const CHARACTER = { value: 9, unit: 5, narrowerByPoint: 6 };

interface BarLabelProps extends GenericBarLabelProps {
  unitLabel: string;
}

/** The value in a light box on top of its bar. */
function BarLabel({ point, x, y, unitLabel }: BarLabelProps) {
  const value = String(point.y ?? '');
  if (!value) return null;

  const decimalPoint = value.includes('.') ? CHARACTER.narrowerByPoint : 0;
  const valueWidth = CHARACTER.value * value.length - decimalPoint;
  const unitWidth = CHARACTER.unit * unitLabel.length + decimalPoint;
  const left = x - (valueWidth + unitWidth) / 2;
  const baseline = y - rivuzeSpacing.micro;

  return (
    <>
      <Rect
        x={left - rivuzeSpacing.tiny}
        y={y - numberSmall.fontSize - rivuzeSpacing.tiny}
        width={valueWidth + unitWidth + 2 * rivuzeSpacing.tiny}
        height={numberSmall.fontSize + 2 * rivuzeSpacing.tiny}
        rx={CORNER_RADIUS}
        fill={rivuzeColorsV2.core100}
      />
      <Text
        x={left}
        y={baseline}
        fill={rivuzeColorsV2.coreDark}
        fontFamily={numberSmall.fontFamily}
        fontSize={numberSmall.fontSize}
      >
        {value}
      </Text>
      {unitLabel !== '' && (
        <Text
          x={left + valueWidth}
          y={baseline}
          fill={rivuzeColorsV2.core800}
          fontFamily={unitSmall.fontFamily}
          fontSize={unitSmall.fontSize}
        >
          {unitLabel}
        </Text>
      )}
    </>
  );
}

interface PostWorkoutSummaryCheckInTrendBarGraphProps {
  /** The values by date, with the latest last. */
  dataPoints: readonly { x: string; y: number }[];
  unitLable?: string;
}

export function PostWorkoutSummaryCheckInTrendBarGraph({
  dataPoints,
  unitLable = '',
}: PostWorkoutSummaryCheckInTrendBarGraphProps) {
  const shown = dataPoints.slice(-MOST_BARS);

  return (
    <BiometricGenericBarGraph
      data={shown.map(({ y }, index) => ({ x: index + 1, y }))}
      xAxisLabels={shown.map(({ x }) => x)}
      graphDomain={{ xAxis: { lower: 1, upper: MOST_BARS, interval: 1 } }}
      chartHeight={HEIGHT}
      cornerRadius={CORNER_RADIUS}
      dataColor={subjectColors.activity}
      barLabelFormatter={({ y }) => `${y}${unitLable}`}
      barLabels={(label) => <BarLabel {...label} unitLabel={unitLable} />}
    />
  );
}
