import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** The widths of lines that are drawn over one another, so that the edge looks blurred. */
const BLUR = [34, 26, 18, 10];

/** A blurred chart, on which dark words are legible. */
export const BlurredGraph = importSvg({
  width: 374.4,
  height: 192,
  draw: () => (
    <>
      <Rect width={374.4} height={192} rx={8} fill={colors.alternateBackground} />
      {BLUR.map((width) => (
        <G key={width} {...LINE} strokeWidth={width} opacity={0.22}>
          <Path d="M30 100q50-60 105-24t105 6 104-30" stroke={colors.brand300} />
          <Path d="M30 178h314" stroke={colors.core300} />
        </G>
      ))}
    </>
  ),
});

const RADIUS = 100;

/** The ranges of the movement score, by their lowest values. */
const RANGES = [
  { from: 0, color: colors.tropical300 },
  { from: 60, color: colors.desert500 },
  { from: 70, color: colors.desert400 },
  { from: 80, color: colors.brand400 },
  { from: 90, color: colors.brand500 },
];

function pointAt(score: number): string {
  const angle = Math.PI * (1 - score / 100);
  return `${130 + RADIUS * Math.cos(angle)} ${126 - RADIUS * Math.sin(angle)}`;
}

export const DadeResultsEducationBraskScoresBeta = importSvg({
  width: 260,
  height: 144,
  draw: () => (
    <>
      {RANGES.map(({ from, color }, index) => (
        <Path
          key={from}
          d={`M${pointAt(from)}A${RADIUS} ${RADIUS} 0 0 1 ${pointAt((RANGES[index + 1]?.from ?? 101) - 1)}`}
          fill="none"
          stroke={color}
          strokeWidth={24}
        />
      ))}
      <Path {...LINE} d="M130 126 176 66" stroke={colors.coreDark} strokeWidth={7} />
      <Circle cx={130} cy={126} r={12} fill={colors.coreDark} />
    </>
  ),
});

const { activity } = pictureTones;

/** A picture of a week's plan and its purpose. */
export const PFPHubNoPlan = createPicture(
  'activity',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={66} y={34} width={108} height={112} rx={12} fill={main} />
      <Path d="M78 34h14v112H78a12 12 0 0 1-12-12V46a12 12 0 0 1 12-12z" fill={light} />
      <Rect x={78} y={62} width={84} height={72} rx={5} fill={accent} />
      <Path {...LINE} d="M94 26v18M146 26v18" stroke={dark} strokeWidth={8} />
      <G {...LINE} stroke={main} strokeWidth={5}>
        <Path d="m88 82 5 5 9-10M114 82l5 5 9-10" />
      </G>
      <Circle cx={147} cy={82} r={6} fill={activity.shadow} />
      <Path {...LINE} d="M112 122h72" stroke={dark} strokeWidth={9} />
      <Path {...LINE} d="M120 106v32M176 106v32" stroke={dark} strokeWidth={13} />
    </>
  ),
  { shadow: 110 },
);
