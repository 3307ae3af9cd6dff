// Pictures for `results/details` and `results/landing`.

import { Circle, G, Line, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';

import { FEET, Standing } from './onboarding';

const { disc, light, main, dark, accent, shadow } = pictureTones.body;

type BodyGender = 'Female' | 'Male';

interface PlaceProps {
  x: number;
  y: number;
  radius: number;
}

/** A share of a whole, for the part of the body that is fat. */
function Share({ x, y, radius }: PlaceProps) {
  const line = radius * 0.42;
  const middle = radius - line / 2;
  return (
    <>
      <Circle cx={x} cy={y} r={middle} fill={disc} stroke={main} strokeWidth={line} />
      <Path
        d={`M${x} ${y - middle}A${middle} ${middle} 0 0 1 ${x + middle} ${y}`}
        fill="none"
        stroke={accent}
        strokeWidth={line}
      />
    </>
  );
}

/** A target that is hit in the middle, for precision. */
function Target({ x, y, radius }: PlaceProps) {
  return (
    <>
      <Circle cx={x} cy={y} r={radius} fill={main} />
      <Path d={`M${x} ${y - radius}A${radius} ${radius} 0 0 1 ${x} ${y + radius}Z`} fill={dark} />
      <Circle cx={x} cy={y} r={radius * 0.68} fill={disc} />
      <Circle cx={x} cy={y} r={radius * 0.4} fill={main} />
      <Circle cx={x} cy={y} r={radius * 0.16} fill={accent} />
    </>
  );
}

/** A snail, since body fat changes slowly. */
export const VbcSlowChanges = importSvg({
  width: 120,
  height: 120,
  draw: () => (
    <>
      <Circle cx={66} cy={62} r={50} fill={disc} />
      <Path
        d="M8 104C26 88 78 98 88 80C92 72 90 60 98 56C108 52 114 62 111 72C107 92 92 104 66 104Z"
        fill={main}
      />
      <Path
        d="M101 58L97 42M107 58L112 43"
        stroke={main}
        strokeWidth={3}
        strokeLinecap="round"
        fill="none"
      />
      <Circle cx={54} cy={68} r={28} fill={dark} />
      <Path
        d="M54 50A18 18 0 1 1 36 68A13 13 0 0 1 62 68A7 7 0 0 1 50 70"
        fill="none"
        stroke={light}
        strokeWidth={5}
        strokeLinecap="round"
      />
    </>
  ),
});

const withShare = (gender: BodyGender) =>
  importSvg({
    width: 120,
    height: 200,
    draw: () => (
      <>
        <Circle cx={60} cy={96} r={60} fill={disc} />
        <Standing gender={gender} x={50} y={194} height={188} />
        <Share x={92} y={150} radius={24} />
      </>
    ),
  });
export const VbcScoreDpFigureF = withShare('Female');
export const VbcScoreDpFigureM = withShare('Male');

interface Measures {
  waist: number;
  hip: number;
}

const SHAPE_HEIGHT = 150;
/** How far a line extends beyond the body on each side. */
const OVERHANG = 4;

/** A body with two lines that show what is compared. */
const shaped = (gender: BodyGender, build: Measures) =>
  importSvg({
    width: 120,
    height: 160,
    draw: () => (
      <>
        <Circle cx={60} cy={76} r={60} fill={disc} />
        <Standing gender={gender} build={build} x={60} y={154} height={SHAPE_HEIGHT} />
        {[
          { y: 64, half: build.waist },
          { y: 82, half: build.hip },
        ].map(({ y, half }) => {
          const aside = (half * SHAPE_HEIGHT) / FEET + OVERHANG;
          return (
            <Line
              key={y}
              x1={60 - aside}
              y1={y}
              x2={60 + aside}
              y2={y}
              stroke={accent}
              strokeWidth={3}
            />
          );
        })}
      </>
    ),
  });
export const WHRPearFemale = shaped('Female', { waist: 19, hip: 38 });
export const WHRPearMale = shaped('Male', { waist: 22, hip: 35 });
export const WHRAppleFemale = shaped('Female', { waist: 35, hip: 29 });
export const WHRAppleMale = shaped('Male', { waist: 38, hip: 29 });

/** An empty chart. Words are written above its columns. */
export const VbcEmptyChart = importSvg({
  width: 360,
  height: 250,
  draw: () =>
    [28, 40, 34, 48, 42, 56].map((height, index) => (
      <Rect
        key={index}
        x={30 + index * 52}
        y={250 - height}
        width={40}
        height={height + 8}
        rx={6}
        fill={index === 5 ? light : disc}
      />
    )),
});

/** A picture whose left part is behind words. */
export const ClinicalAccuracy = importSvg({
  width: 247,
  height: 130,
  draw: () => (
    <>
      <Circle cx={190} cy={66} r={50} fill={disc} />
      <Target x={190} y={66} radius={34} />
    </>
  ),
});

export const VbcEduCardAccuracy = createPicture(
  'body',
  () => (
    <>
      <Path d="M92 150L112 100M148 150L128 100" stroke={dark} strokeWidth={8} />
      <Target x={120} y={80} radius={50} />
    </>
  ),
  { shadow: 90 },
);

export const VbcEduCardPrivacy = createPicture(
  'body',
  () => (
    <>
      <Path d="M94 84V62a26 26 0 0 1 52 0V84" fill="none" stroke={dark} strokeWidth={12} />
      <Rect x={74} y={80} width={92} height={70} rx={10} fill={main} />
      <Path d="M120 80H156a10 10 0 0 1 10 10V140a10 10 0 0 1 -10 10H120Z" fill={dark} />
      <Circle cx={120} cy={110} r={9} fill={accent} />
      <Rect x={116} y={112} width={8} height={20} rx={4} fill={accent} />
    </>
  ),
  { shadow: 100 },
);

export const VbcEduCardPercentage = createPicture('body', () => (
  <Share x={120} y={86} radius={54} />
));

/** Two people on one scale, who weigh the same. */
export const VbcEduCardBmi = createPicture(
  'body',
  () => (
    <>
      <Rect x={64} y={56} width={112} height={94} rx={16} fill={main} />
      <Path d="M120 56H160a16 16 0 0 1 16 16V134a16 16 0 0 1 -16 16H120Z" fill={dark} />
      <Path d="M86 104a34 34 0 0 1 68 0Z" fill={disc} />
      <G stroke={shadow} strokeWidth={3}>
        <Line x1={98} y1={92} x2={104} y2={96} />
        <Line x1={142} y1={92} x2={136} y2={96} />
      </G>
      <Line x1={120} y1={103} x2={130} y2={80} stroke={accent} strokeWidth={5} />
    </>
  ),
  { shadow: 120 },
);
