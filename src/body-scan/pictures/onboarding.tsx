import type { ComponentProps } from 'react';
import { Circle, Ellipse, G, Line, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';

import { Body } from './bodies';

const { disc, light, main, dark, accent, shadow } = pictureTones.body;

type BodyGender = 'Female' | 'Male';

interface StandingProps extends Pick<ComponentProps<typeof Body>, 'build'> {
  gender: BodyGender;
  /** The x of the middle between the feet. */
  x: number;
  y: number;
  height: number;
}

/** The y of the feet on a body's canvas. */
export const FEET = 346;
const BODY_MIDDLE = 90;

/** A body with its shadow. */
export function Standing({ gender, build, x, y, height }: StandingProps) {
  const scale = height / FEET;
  return (
    <G transform={`translate(${x - BODY_MIDDLE * scale} ${y - height}) scale(${scale})`}>
      <Ellipse cx={BODY_MIDDLE} cy={FEET} rx={54} ry={7} fill={shadow} />
      <Body gender={gender} build={build} fill={main} />
    </G>
  );
}

/** The corners of a camera's frame around the person that it sees. */
const FRAME = { fill: 'none', stroke: accent, strokeWidth: 6, strokeLinecap: 'round' } as const;

/** A share of a whole, for the part of the body that is fat. */
export const VbcFtuPercentage = importSvg({
  width: 120,
  height: 84,
  draw: () => (
    <>
      <Circle cx={72} cy={42} r={42} fill={disc} />
      <Circle cx={72} cy={42} r={23} fill="none" stroke={main} strokeWidth={13} />
      <Path d="M72 19A23 23 0 0 1 95 42" fill="none" stroke={accent} strokeWidth={13} />
    </>
  ),
});

/** A body that is measured at its waist. */
const measured = (gender: BodyGender) =>
  importSvg({
    width: 120,
    height: 200,
    draw: () => (
      <>
        <Circle cx={60} cy={96} r={60} fill={disc} />
        <Standing gender={gender} x={60} y={194} height={188} />
        <Line x1={12} y1={80} x2={108} y2={80} stroke={accent} strokeWidth={3} />
        <Circle cx={12} cy={80} r={5} fill={accent} />
        <Circle cx={108} cy={80} r={5} fill={accent} />
      </>
    ),
  });
export const VbcFtuAccurateF = measured('Female');
export const VbcFtuAccurateM = measured('Male');

/** A body that is neither a woman's nor a man's, while the gender isn't known. */
const ANYBODY = { shoulder: 34, waist: 22, hip: 28 };

export const VbcFirstScan = createPicture('body', () => (
  <>
    <Standing gender="Female" build={ANYBODY} x={120} y={152} height={134} />
    <Path d="M64 66V50a8 8 0 0 1 8 -8H88M152 42H168a8 8 0 0 1 8 8V66" {...FRAME} />
    <Path d="M64 116V132a8 8 0 0 0 8 8H88M152 140H168a8 8 0 0 0 8 -8V116" {...FRAME} />
  </>
));

/** The picture is shown from x = 50 on, so its middle is at 200. */
const ready = (gender: BodyGender) =>
  importSvg({
    width: 350,
    height: 250,
    draw: () => (
      <>
        <Circle cx={200} cy={118} r={106} fill={disc} />
        <Standing gender={gender} x={200} y={240} height={226} />
      </>
    ),
  });
export const VbcWelcomeBackFemale = ready('Female');
export const VbcWelcomeBackMale = ready('Male');

/** A phone on a shelf that sees a person from head to foot. */
const beforeCamera = (gender: BodyGender) =>
  importSvg({
    width: 320,
    height: 360,
    draw: () => (
      <>
        <Circle cx={160} cy={176} r={146} fill={disc} />
        <Path d="M66 206L212 46L212 338Z" fill={light} />
        <Standing gender={gender} x={212} y={332} height={274} />
        <Rect x={14} y={246} width={92} height={10} rx={5} fill={main} />
        <Path
          d="M46 194L58 192L68 242L56 244Z"
          fill={dark}
          stroke={dark}
          strokeWidth={6}
          strokeLinejoin="round"
        />
        <Circle cx={62} cy={204} r={5} fill={accent} />
      </>
    ),
  });
export const VbcPrivacyCameraF = beforeCamera('Female');
export const VbcPrivacyCameraM = beforeCamera('Male');
