import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const { disc, light, main, dark, accent, shadow } = pictureTones.food;
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A paper bag with only a leek in it. */
export const NutritionGroceryListEmpty160 = createPicture(
  'food',
  () => (
    <>
      <Path
        d="M138 62q-4-30 18-44M146 62q4-24 28-30M132 62q-14-20-6-42"
        {...LINE}
        stroke={colors.brand500}
        strokeWidth={9}
      />
      <Rect x={130} y={44} width={18} height={40} rx={4} fill={colors.coreWhite} />
      <Path d="M72 62h96v82a6 6 0 0 1-6 6H78a6 6 0 0 1-6-6z" fill={main} />
      <Path d="M72 62h26v88H78a6 6 0 0 1-6-6z" fill={light} />
      <Path d="M104 78q0 26 22 26t22-26" {...LINE} stroke={accent} strokeWidth={6} />
    </>
  ),
  { shadow: 112 },
);

/** An empty plate between fork and knife, seen from above. */
export const NutritionMenuEmpty168 = createPicture('food', () => (
  <>
    <Circle cx={120} cy={92} r={52} fill={shadow} />
    <Circle cx={120} cy={86} r={52} fill={colors.coreWhite} />
    <Path d="M120 34a52 52 0 0 0 0 104z" fill={colors.core100} />
    <Circle cx={120} cy={86} r={33} fill={disc} />
    <G {...LINE} stroke={main} strokeWidth={7}>
      <Path d="M50 88v48M38 38v22q0 12 12 12t12-12V38M50 38v50" />
      <Path d="M190 96v40" />
    </G>
    <Path d="M186 36q14 6 14 36 0 20-14 24z" fill={light} stroke={light} strokeWidth={4} />
  </>
));

/** Draws things on the table of a tip. These pictures are twice as wide as they are high. */
const createTip = (drawThings: () => React.ReactNode) =>
  importSvg({
    width: 320,
    height: 180,
    draw: () => (
      <>
        <Rect width={320} height={180} fill={disc} />
        <Rect y={144} width={320} height={36} fill={accent} />
        {drawThings()}
      </>
    ),
  });

/** Cooking ahead: a pot for today, and a box for tomorrow. */
export const TipCookAhead = createTip(() => (
  <>
    <Ellipse cx={112} cy={152} rx={66} ry={6} fill={shadow} />
    <Ellipse cx={238} cy={152} rx={52} ry={6} fill={shadow} />
    <Path d="M46 90h132" {...LINE} stroke={colors.brand800} strokeWidth={10} />
    <Path d="M58 78h108v60a14 14 0 0 1-14 14H72a14 14 0 0 1-14-14z" fill={main} />
    <Path d="M58 78h28v74H72a14 14 0 0 1-14-14z" fill={light} />
    <Path d="M54 76a58 26 0 0 1 116 0z" fill={dark} />
    <Circle cx={112} cy={46} r={7} fill={main} />
    <Path d="M194 104h88l-6 42a6 6 0 0 1-6 6h-64a6 6 0 0 1-6-6z" fill={colors.coreWhite} />
    <Path d="m197 122h82l-4 24a6 6 0 0 1-6 6h-62a6 6 0 0 1-6-6z" fill={dark} />
    <Rect x={188} y={94} width={100} height={12} rx={6} fill={light} />
  </>
));

/** Vegetables of five colors on one plate. */
export const TipColorfulPlate = createTip(() => (
  <>
    <Circle cx={160} cy={98} r={74} fill={shadow} />
    <Circle cx={160} cy={90} r={74} fill={colors.coreWhite} />
    <Circle cx={160} cy={90} r={56} fill={colors.core100} />
    <Circle cx={138} cy={70} r={21} fill={dark} />
    <Path d="M162 76q2-34 40-28 6 30-40 28z" fill={colors.brand500} />
    <Path d="M164 76q18-8 34-24" {...LINE} stroke={light} strokeWidth={3} />
    <Path
      d="m204 84-46 30q-8-10 2-20z"
      fill={colors.desert400}
      stroke={colors.desert400}
      strokeWidth={8}
      strokeLinejoin="round"
    />
    <Circle cx={130} cy={112} r={15} fill={colors.alpine500} />
    <Circle cx={152} cy={124} r={9} fill={colors.desert300} />
    <Circle cx={172} cy={122} r={9} fill={colors.desert300} />
    <Circle cx={190} cy={112} r={9} fill={colors.desert300} />
  </>
));
