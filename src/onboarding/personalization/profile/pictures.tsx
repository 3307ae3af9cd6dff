/*
 * Draws the five illustrations of the profile pages as SVG shapes. Each call of `createPicture`
 * gets a drawing function, which receives four colours and returns the shapes. Shapes are painted
 * in the order they are written, so moving one can hide another or uncover an edge that was meant
 * to be covered.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

/**
 * The one fill in these drawings that doesn't come from the colours passed to the drawing
 * function.
 */
const PAPER = rivuzeColorsV2.coreWhite;

/**
 * A clipboard with four rows. A row's bar starts 3 above its `y` and is 6 high, so for 66 it spans
 * 63 to 69 and is centred on the dot.
 */
export const QuestionsPicture = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={74} y={32} width={92} height={118} rx={12} fill={main} />
      <Path d="M86 32h8v118h-8a12 12 0 0 1-12-12V44a12 12 0 0 1 12-12Z" fill={light} />
      <Rect x={84} y={44} width={72} height={96} rx={5} fill={PAPER} />
      <Rect x={102} y={25} width={36} height={24} rx={7} fill={dark} />
      {[66, 85, 104, 123].map((y) => (
        <G key={y}>
          <Circle cx={98} cy={y} r={5} fill={accent} />
          <Rect x={109} y={y - 3} width={37} height={6} rx={3} fill={light} />
        </G>
      ))}
    </>
  ),
  { shadow: 116 },
);

/**
 * The candles end at 86 but the cake starts at 82, so the cake has to come after them to cover
 * their feet. The icing's four arcs of 26 add up to 104, the width of the cake.
 */
export const CakePicture = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      {[96, 120, 144].map((x) => (
        <G key={x}>
          <Rect x={x - 3.5} y={56} width={7} height={30} rx={3} fill={dark} />
          <Path d={`M${x} 32c5 7 7 10 7 13a7 7 0 0 1-14 0c0-3 2-6 7-13Z`} fill={accent} />
        </G>
      ))}
      <Rect x={68} y={82} width={104} height={66} rx={12} fill={main} />
      <Rect x={68} y={96} width={18} height={50} fill={light} />
      <Path
        d="M80 82h80a12 12 0 0 1 12 12v6a13 11 0 0 1-26 0a13 11 0 0 1-26 0a13 11 0 0 1-26 0a13 11 0 0 1-26 0v-6a12 12 0 0 1 12-12Z"
        fill={PAPER}
      />
      <Rect x={56} y={141} width={128} height={9} rx={4.5} fill={dark} />
    </>
  ),
  { shadow: 144 },
);

/**
 * A ruler with a pointer beside it. The pointer's tip lies at a height of 50, level with the
 * second mark.
 */
export const RulerPicture = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={88} y={20} width={46} height={130} rx={8} fill={main} />
      <Path d="M96 20h5v130h-5a8 8 0 0 1-8-8V28a8 8 0 0 1 8-8Z" fill={light} />
      {[36, 50, 64, 78, 92, 106, 120, 134].map((y, index) => {
        // Marks alternate between short and long and end at the ruler's right edge, 88 + 46 = 134.
        // The first starts at 134 - 12 = 122, the second at 134 - 22 = 112.
        const length = index % 2 === 0 ? 12 : 22;
        return <Rect key={y} x={134 - length} y={y - 2} width={length} height={4} fill={PAPER} />;
      })}
      <Rect x={156} y={50} width={6} height={100} rx={3} fill={dark} />
      <Path d="M139 50l12-11h17a4 4 0 0 1 4 4v14a4 4 0 0 1-4 4h-17Z" fill={accent} />
    </>
  ),
  { shadow: 108 },
);

/**
 * The knob is painted after the needle to cover its base, which runs from 116 to 124 around the
 * knob's centre at 120.
 */
export const ScalePicture = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={64} y={40} width={112} height={110} rx={20} fill={main} />
      <Path d="M84 40v110a20 20 0 0 1-20-20V60a20 20 0 0 1 20-20Z" fill={light} />
      <Path d="M90 66a46 46 0 0 1 60 0l-13 22h-34Z" fill={PAPER} />
      <Path d="M116 88l12-26l-4 26Z" fill={dark} />
      <Circle cx={120} cy={88} r={6} fill={accent} />
      <Rect x={94} y={104} width={20} height={34} rx={10} fill={dark} />
      <Rect x={126} y={104} width={20} height={34} rx={10} fill={dark} />
    </>
  ),
  { shadow: 128 },
);

/**
 * The shoulders end at 130, the lower edge of the photo (76 + 54), so moving the photo means
 * moving the figure too.
 */
export const ProfileCardPicture = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={50} y={56} width={140} height={94} rx={14} fill={main} />
      <Path d="M64 56v94a14 14 0 0 1-14-14V70a14 14 0 0 1 14-14Z" fill={light} />
      <Rect x={72} y={76} width={48} height={54} rx={8} fill={PAPER} />
      <Circle cx={96} cy={97} r={10} fill={dark} />
      <Path d="M78 130v-2a18 17 0 0 1 36 0v2Z" fill={dark} />
      <Rect x={130} y={82} width={46} height={8} rx={4} fill={accent} />
      <Rect x={130} y={100} width={46} height={6} rx={3} fill={light} />
      <Rect x={130} y={116} width={30} height={6} rx={3} fill={light} />
    </>
  ),
  { shadow: 152 },
);
