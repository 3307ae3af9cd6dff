/*
 * Builds three drawings of a person from a few SVG paths. A Pose holds just the geometry, and
 * drawBody adds the strokes and colors, so the figures share one look and differ in posture alone.
 */
import { Circle, Path } from 'react-native-svg';

import { createPicture } from '#ui/icons';

/**
 * Coordinates are in the units of the picture's drawing area, with y growing downwards.
 */
interface Pose {
  legs: string;
  /**
   * A short line becomes a body through its thick stroke: from 98 to 68 it is 30 long, and the
   * round caps of a 24 wide stroke add 12 at both ends, which makes 54.
   */
  trunk: string;
  arms: string;
  head: readonly [x: number, y: number];
}

/**
 * Later shapes cover earlier ones, so the trunk hides the tops of the legs and the head is drawn
 * last. Legs and arms need fill none, as SVG would otherwise fill the area inside their bends.
 */
const drawBody = ({ legs, trunk, arms, head: [cx, cy] }: Pose) =>
  createPicture(
    'body',
    ({ main, dark, accent }) => (
      <>
        <Path
          d={legs}
          fill="none"
          stroke={dark}
          strokeWidth={13}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
        <Path d={trunk} stroke={main} strokeWidth={24} strokeLinecap="round" />
        <Path d={arms} fill="none" stroke={main} strokeWidth={9} strokeLinecap="round" />
        <Circle cx={cx} cy={cy} r={10} fill={accent} />
      </>
    ),
    { shadow: 70, square: true },
  );

/** A person who stands upright, with both arms up. */
export const BraskInsightHighestScore = drawBody({
  legs: 'M108 146 L114 104 M132 146 L126 104',
  trunk: 'M120 98 V68',
  arms: 'M112 62 Q96 48 92 24 M128 62 Q144 48 148 24',
  head: [120, 40],
});

/** A person in a squat. */
export const BraskInsightLowestScore = drawBody({
  legs: 'M116 146 L136 120 L102 112',
  trunk: 'M104 104 L118 78',
  arms: 'M122 74 L160 78',
  head: [130, 52],
});

/** A person on one leg, with the arms spread. */
export const BraskInsightTopImprovement = drawBody({
  legs: 'M120 146 V104 L148 116 L140 138',
  trunk: 'M120 98 V68',
  arms: 'M114 62 L78 54 M126 62 L162 54',
  head: [120, 40],
});
