import { curveCatmullRomClosed, line } from 'd3-shape';
import type { ReactNode } from 'react';
import { Circle, Ellipse, Path, Rect } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

// Bodies are one flat shape without a face, on a canvas of 180 by 360.

interface Build {
  shoulder: number;
  waist: number;
  hip: number;
}

const BUILDS: Record<'Female' | 'Male', Build> = {
  Female: { shoulder: 31, waist: 19, hip: 30 },
  Male: { shoulder: 37, waist: 24, hip: 26 },
};

const MIDDLE = 90;

/**
 * The outline of half a body, from the neck around arm and leg: how far each point is from the
 * middle, and how far down.
 */
const halfOf = ({ shoulder, waist, hip }: Build): [aside: number, down: number][] => [
  [8, 50],
  [9, 62],
  [shoulder - 6, 70],
  [shoulder + 3, 82],
  [shoulder + 14, 124],
  [shoulder + 30, 170],
  [shoulder + 31, 186],
  [shoulder + 23, 186],
  [shoulder + 4, 136],
  [shoulder - 8, 100],
  [waist, 138],
  [hip, 178],
  [hip, 214],
  [hip - 2, 262],
  [hip - 3, 330],
  [hip + 4, 344],
  [hip - 14, 344],
  [hip - 16, 326],
  [hip - 18, 264],
  [3, 200],
];

function outlineOf(build: Build): string {
  const half = halfOf(build);
  const points = [
    ...half.map(([aside, down]): [number, number] => [MIDDLE + aside, down]),
    ...half.toReversed().map(([aside, down]): [number, number] => [MIDDLE - aside, down]),
  ];
  return line().curve(curveCatmullRomClosed.alpha(0.5))(points) ?? '';
}

const OUTLINES = { Female: outlineOf(BUILDS.Female), Male: outlineOf(BUILDS.Male) };

interface BodyProps {
  gender: 'Female' | 'Male';
  /** Where this body differs from the usual one. */
  build?: Partial<Build>;
  fill?: string;
}

/** A body as a part of a larger picture. */
export const Body = ({ gender, build, fill = 'currentColor' }: BodyProps) => (
  <>
    <Circle cx={MIDDLE} cy={33} r={20} fill={fill} />
    <Path d={build ? outlineOf({ ...BUILDS[gender], ...build }) : OUTLINES[gender]} fill={fill} />
  </>
);

const drawBody = (gender: 'Female' | 'Male', fill?: string) =>
  importSvg({ width: 180, height: 360, draw: () => <Body gender={gender} fill={fill} /> });

// These drawings take a `color`.
export const VbcSilhouetteF = drawBody('Female');
export const VbcSilhouetteM = drawBody('Male');

export const VbcFiguresEmptyF = drawBody('Female', pictureTones.body.light);
export const VbcFiguresEmptyM = drawBody('Male', pictureTones.body.light);
export const VbcEmptyPhotoF = drawBody('Female', rivuzeColorsV2.core400);
export const VbcEmptyPhotoM = drawBody('Male', rivuzeColorsV2.core400);

const drawBubble = (fill: string) =>
  importSvg({
    width: 145,
    height: 80,
    draw: () => (
      <Path
        d="M8 0H137a8 8 0 0 1 8 8V58a8 8 0 0 1 -8 8H84L72 80L60 66H8a8 8 0 0 1 -8 -8V8a8 8 0 0 1 8 -8Z"
        fill={fill}
      />
    ),
  });

export const VbcFiguresEmptyMessage = drawBubble(rivuzeColorsV2.brand600);
export const VbcFiguresEmptyMessagePressed = drawBubble(rivuzeColorsV2.brand700);

function Room(): ReactNode {
  const { disc, light } = pictureTones.body;
  return (
    <>
      <Rect width={360} height={480} fill={disc} />
      <Ellipse cx={180} cy={456} rx={96} ry={12} fill={light} />
    </>
  );
}

/** The ground behind a body model. It may be stretched. */
export const bodyModelBackground = importSvg({ width: 360, height: 480, draw: Room });
