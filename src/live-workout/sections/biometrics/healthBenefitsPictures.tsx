/*
 * Builds the twelve pictures for the health benefits from six poses, each in a female and a male
 * build. A pose gives the places of head, shoulders and hips and the paths of the limbs, and
 * drawPose turns these into layers of one picture. The upper body is computed from the build's
 * widths, so one pose serves both builds. All places share the picture's coordinates, in which y
 * grows downwards.
 */
import type { ReactNode } from 'react';
import { Circle, Path, Polygon, Rect } from 'react-native-svg';

import { createPicture, pictureTones, type PictureTones } from '#ui/icons';

type Place = readonly [x: number, y: number];

interface Pose {
  head: Place;
  shoulders: Place;
  hips: Place;
  /** The path of the arm and leg that are farther from the viewer. */
  far: string;
  /**
   * The limbs drawn over the body. In the poses seen from the front, this holds both legs, and the
   * far path holds both arms.
   */
  near: string;
  /** An arm in front of the body. It's drawn apart, as it would be lost in the body's color. */
  arm?: string;
  /** Draws what the person moves on or with. */
  drawThing?: (tones: PictureTones) => ReactNode;
  /**
   * Handed on to createPicture as it is, and left out for a pose that sits on a mat.
   */
  shadow?: number;
}

/** The widths of the upper body at its two ends. */
const BUILDS = {
  female: { shoulders: 15, hips: 17 },
  male: { shoulders: 22, hips: 14 },
};

/**
 * Without 'none', SVG would fill the area between the strokes of a bent limb. Attributes written
 * after this spread override it, as the bicycle's thinner frame does.
 */
const LIMB = {
  fill: 'none',
  strokeWidth: 9,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** The two corners beside a place, at right angles to the body's line. */
function cornersAt([x, y]: Place, width: number, { shoulders, hips }: Pose): [Place, Place] {
  // Half the width is laid off on both sides of the line from shoulders to hips. For shoulders at
  // 120, 65, hips at 120, 98 and a width of 15, the corners are 112.5, 65 and 127.5, 65. The two
  // places must differ, as a line without length would give NaN.
  const [dx, dy] = [hips[0] - shoulders[0], hips[1] - shoulders[1]];
  const half = width / 2 / Math.hypot(dx, dy);
  return [
    [x - dy * half, y + dx * half],
    [x + dy * half, y - dx * half],
  ];
}

function drawPose(pose: Pose, build: keyof typeof BUILDS) {
  const { shoulders, hips } = BUILDS[build];
  const [a, b] = cornersAt(pose.shoulders, shoulders, pose);
  // a and c lie on one side of the body, b and d on the other. The polygon therefore goes a, b, d,
  // c, as the outline would cross itself in the order a, b, c, d.
  const [c, d] = cornersAt(pose.hips, hips, pose);

  // Later elements cover earlier ones, so the order runs from the thing at the back to the arm in
  // front. The polygon's stroke of 6 rounds its corners and adds 3 on each side, so a width of 15
  // looks like 21.
  return createPicture(
    'activity',
    (tones) => (
      <>
        {pose.drawThing?.(tones)}
        <Path {...LIMB} d={pose.far} stroke={tones.dark} />
        <Polygon
          points={[a, b, d, c].flat().join(' ')}
          fill={tones.main}
          stroke={tones.main}
          strokeWidth={6}
          strokeLinejoin="round"
        />
        <Circle cx={pose.head[0]} cy={pose.head[1]} r={11} fill={tones.main} />
        <Path {...LIMB} d={pose.near} stroke={tones.main} />
        {pose.arm && <Path {...LIMB} d={pose.arm} stroke={tones.light} />}
      </>
    ),
    { shadow: pose.shadow },
  );
}

const WALK: Pose = {
  head: [122, 34],
  shoulders: [120, 58],
  hips: [118, 92],
  far: 'M121 57l14 19 13 9M119 94l-9 26-17 25',
  near: 'M118 94l13 24 8 28h8',
  arm: 'M118 60l-11 18 3 17',
  shadow: 84,
};

/**
 * The hips are 15 to the left of the shoulders and 31 below them, so the body leans to the right,
 * and its corners tilt with it.
 */
const RUN: Pose = {
  head: [136, 34],
  shoulders: [128, 57],
  hips: [113, 88],
  far: 'M129 56l17 17 17-10M113 90l-8 27-33 5',
  near: 'M114 90l28 11-3 35 11 5',
  arm: 'M125 60l-21 6 0 20',
  shadow: 84,
};

const CYCLE: Pose = {
  head: [144, 38],
  shoulders: [132, 58],
  hips: [97, 76],
  far: 'M132 58l14 20 14 1M98 78l21 12-10 30',
  near: 'M98 78l28 17-9 33 9 2',
  arm: 'M131 60l15 20 15 1',
  drawThing: ({ dark, light }) => (
    <>
      <Circle cx={77} cy={126} r={23} fill="none" stroke={dark} strokeWidth={6} />
      <Circle cx={165} cy={126} r={23} fill="none" stroke={dark} strokeWidth={6} />
      <Path
        {...LIMB}
        strokeWidth={6}
        stroke={light}
        d="M77 126l19-37h56l-35 37H77M165 126l-13-45"
      />
    </>
  ),
  shadow: 140,
};

const YOGA: Pose = {
  head: [120, 50],
  shoulders: [120, 74],
  hips: [120, 112],
  far: 'M113 74l-16-24 23-28M127 74l16-24-23-28',
  near: 'M116 118l-38 14 40 12M124 118l38 14-40 12',
  // The mat takes its color from the band tones and not from the tones that are passed in. It
  // reaches from 56 to 184, with its middle under the body at 120.
  drawThing: () => (
    <Rect x={56} y={145} width={128} height={7} rx={3.5} fill={pictureTones.band.light} />
  ),
};

const WEIGHTS: Pose = {
  head: [120, 46],
  shoulders: [120, 68],
  hips: [120, 99],
  far: 'M112 67l-22-13 4-28M128 67l22-13-4-28',
  near: 'M116 102l-15 21 1 24h-8M124 102l15 21-1 24h8',
  // Bar and plates share the middle height 24.5 and mirror each other around x 120. The arms end
  // at 94 and 146, at a height of 26, which is on the bar.
  drawThing: ({ dark, light }) => (
    <>
      <Rect x={58} y={22} width={124} height={5} rx={2.5} fill={pictureTones.band.main} />
      {[58, 170].map((x) => (
        <Rect key={x} x={x} y={4} width={12} height={41} rx={4} fill={dark} />
      ))}
      {[48, 182].map((x) => (
        <Rect key={x} x={x} y={11} width={10} height={27} rx={4} fill={light} />
      ))}
    </>
  ),
  shadow: 84,
};

const STRETCH: Pose = {
  head: [120, 42],
  shoulders: [120, 65],
  hips: [120, 98],
  far: 'M113 64l-31-17M127 64l31-17',
  near: 'M116 101l-22 45M124 101l22 45',
  shadow: 92,
};

export const HealthBenefitsWalkFemale = drawPose(WALK, 'female');
export const HealthBenefitsWalkMale = drawPose(WALK, 'male');
export const HealthBenefitsRunFemale = drawPose(RUN, 'female');
export const HealthBenefitsRunMale = drawPose(RUN, 'male');
export const HealthBenefitsCycleFemale = drawPose(CYCLE, 'female');
export const HealthBenefitsCycleMale = drawPose(CYCLE, 'male');
export const HealthBenefitsYogaFemale = drawPose(YOGA, 'female');
export const HealthBenefitsYogaMale = drawPose(YOGA, 'male');
export const HealthBenefitsWeightsFemale = drawPose(WEIGHTS, 'female');
export const HealthBenefitsWeightsMale = drawPose(WEIGHTS, 'male');
export const HealthBenefitsDefaultFemale = drawPose(STRETCH, 'female');
export const HealthBenefitsDefaultMale = drawPose(STRETCH, 'male');
