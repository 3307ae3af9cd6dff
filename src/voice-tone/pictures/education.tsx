/*
 * Holds the larger illustrations that explain the feature, from a clock and a lock to sample
 * results and the first-run cards. Pictures made with createPicture get their tones as an
 * argument, while those made with importSvg read the same band tones from module constants.
 * Several share drawDay, which turns a list of heights into colored bars. Order matters
 * throughout, because SVG paints later shapes over earlier ones.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * Taken out once for the importSvg pictures, whose draw functions get no tones here.
 */
const { disc, light, main, dark, accent } = pictureTones.band;

/**
 * The order matters: drawDay steps through this list by index, so moving a color repaints the bars
 * of all the sample days.
 */
const MOODS = [
  colors.desert400,
  colors.brand500,
  colors.core600,
  colors.space450,
  colors.tropical400,
];

/** Draws a day: bars side by side, on a line or around it, in the colors of the emotions. */
function drawDay(left: number, bottom: number, gap: number, heights: readonly number[]) {
  // Stepping by 3 through five colors gives the indexes 0, 3, 1, 4, 2 and then starts over, so
  // neighbors differ and all five appear. A list length divisible by 3 would repeat one color. A
  // bar takes 60% of the gap, and half its width as radius rounds the ends. The key is the x
  // position, so equal heights are fine as long as the gap isn't 0. For left 24 and gap 19.6, the
  // second bar starts at 43.6 and is 11.76 wide.
  return heights.map((height, place) => (
    <Rect
      key={left + place * gap}
      x={left + place * gap}
      y={bottom - height}
      width={gap * 0.6}
      height={height}
      rx={gap * 0.3}
      fill={MOODS[(place * 3) % MOODS.length]}
    />
  ));
}

/** The hours of a day. */
export const VbmHours = createPicture('band', (tones) => (
  <>
    <Circle cx={120} cy={90} r={58} fill={tones.main} />
    <Path d="M120 32a58 58 0 0 0 0 116z" fill={tones.dark} />
    <Circle cx={120} cy={90} r={44} fill={tones.accent} />
    <Path
      d="M120 60v32l22 12"
      fill="none"
      stroke={tones.main}
      strokeWidth={7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
));

/** A lock with a voice on it. */
export const VbmPrivacy = createPicture(
  'band',
  (tones) => (
    <>
      <Path
        d="M94 82V62a26 26 0 0 1 52 0v20"
        fill="none"
        stroke={tones.light}
        strokeWidth={12}
        strokeLinecap="round"
      />
      <Rect x={74} y={78} width={92} height={72} rx={12} fill={tones.main} />
      <Path d="M86 78h16v72H86a12 12 0 0 1-12-12V90a12 12 0 0 1 12-12z" fill={tones.dark} />
      <G stroke={tones.accent} strokeWidth={6} strokeLinecap="round">
        <Path d="M114 108v12M126 100v28M138 106v16M150 111v6" />
      </G>
    </>
  ),
  { shadow: 100 },
);

/** The faces of the five emotions, by positivity and energy. */
export const VbmToneCategories = importSvg({
  width: 160,
  height: 160,
  // Each face is drawn around its own origin and then moved by the group's translate, so the eyes
  // need no per-face numbers and a mouth path is relative to the face's center. Four centers lie
  // 32 units from the middle in both directions, about 45 away; with a radius of 21 they reach
  // about 66 and stay inside the disc of 78. The last path also holds the two eyebrows. Colors
  // serve as keys and must differ.
  draw: () => (
    <>
      <Circle cx={80} cy={80} r={78} fill={disc} />
      {[
        { x: 112, y: 48, color: colors.desert400, mouth: 'M-8 4q8 11 16 0z' },
        { x: 112, y: 112, color: colors.brand500, mouth: 'M-7 6q7 5 14 0' },
        { x: 80, y: 80, color: colors.core600, mouth: 'M-7 7h14' },
        { x: 48, y: 112, color: colors.space450, mouth: 'M-7 9q7-6 14 0' },
        { x: 48, y: 48, color: colors.tropical400, mouth: 'M-7 9q7-6 14 0M-10-9l6 3M10-9l-6 3' },
      ].map(({ x, y, color, mouth }) => (
        <G key={color} transform={`translate(${x} ${y})`}>
          <Circle r={21} fill={color} />
          <Circle cx={-6} cy={-3} r={2.2} fill={colors.coreDark} />
          <Circle cx={6} cy={-3} r={2.2} fill={colors.coreDark} />
          <Path
            d={mouth}
            fill="none"
            stroke={colors.coreDark}
            strokeWidth={2.4}
            strokeLinecap="round"
          />
        </G>
      ))}
    </>
  ),
});

/** A day's results, as they look on the phone. */
export const VbmUISample = importSvg({
  width: 342,
  height: 225,
  // The bars stand on y = 192, and the tallest (104) reaches up to 88, clear of the heading lines
  // that end at 54. The fifteenth bar ends near 310, inside the base line that runs from 24 to
  // 318. More bars or a wider gap would break that.
  draw: () => (
    <>
      <Rect width={342} height={225} rx={8} fill={colors.coreWhite} />
      <Rect x={24} y={24} width={150} height={12} rx={6} fill={colors.brand700} />
      <Rect x={24} y={46} width={96} height={8} rx={4} fill={colors.core400} />
      {drawDay(24, 192, 19.6, [38, 62, 50, 84, 44, 70, 104, 58, 40, 76, 92, 54, 66, 36, 48])}
      <Rect x={24} y={200} width={294} height={2} fill={colors.core400} />
    </>
  ),
});

/** Hills with the tone of a day above them. */
export const VbmDailyTone = importSvg({
  width: 342,
  height: 160,
  // The first hill lies behind the bars and the other two in front. Where the light hill rises
  // above y = 116 it covers the feet of the bars: near x = 95 its edge is at about 109.
  draw: () => (
    <>
      <Path d="M0 108q80-50 168-14t174-22v88H0z" fill={disc} />
      {drawDay(27, 116, 24, [24, 40, 62, 36, 54, 80, 46, 30, 58, 72, 42, 26])}
      <Path d="M0 128q96-34 190-8t152-10v50H0z" fill={light} />
      <Path d="M0 146q110-22 200-4t142-8v26H0z" fill={main} />
    </>
  ),
});

/** Two people who wonder how they sounded. */
export const VbmPuzzledPeople = importSvg({
  width: 209,
  height: 128,
  // The dark path shades part of the left figure, so it has to follow the main body. The three
  // dots are centered on x = 104, which is also the middle of the bubble and the tip of its tail.
  draw: () => (
    <>
      <Circle cx={58} cy={66} r={20} fill={main} />
      <Path d="M22 128q0-38 36-38t36 38z" fill={main} />
      <Path d="M22 128q0-38 36-38-18 12-18 38z" fill={dark} />
      <Circle cx={150} cy={66} r={20} fill={light} />
      <Path d="M114 128q0-38 36-38t36 38z" fill={light} />
      <Path
        d="M74 4h60q10 0 10 10v20q0 10-10 10h-22l-8 10-8-10H74q-10 0-10-10V14Q64 4 74 4z"
        fill={accent}
      />
      {[88, 104, 120].map((x) => (
        <Circle key={x} cx={x} cy={24} r={4.5} fill={main} />
      ))}
    </>
  ),
});

/** From edge to edge of the first-run card: two people, and what one hears of the other. */
export const VbmFirstRunCard = importSvg({
  width: 375,
  height: 194,
  // The seven bars fill the space between the heads: they run from 134 to 239.6, while the heads
  // end at 109 and begin at 266.
  draw: () => (
    <>
      <Rect width={375} height={194} fill={disc} />
      <Path d="M0 150q110-34 200-14t175-16v74H0z" fill={accent} />
      <Circle cx={82} cy={92} r={27} fill={main} />
      <Path d="M32 194q0-66 50-66t50 66z" fill={main} />
      <Path d="M32 194q0-66 50-66-26 18-26 66z" fill={dark} />
      <Circle cx={293} cy={92} r={27} fill={light} />
      <Path d="M243 194q0-66 50-66t50 66z" fill={light} />
      {drawDay(134, 118, 16, [18, 34, 52, 70, 44, 28, 16])}
    </>
  ),
});

/** The first-run card for people who have enrolled before: a voice that starts anew. */
export const VbmReEnrollmentCard = importSvg({
  width: 375,
  height: 194,
  // Has the same size and background as the first-run card. One figure stands 20 units further
  // right, and ten bars take the second figure's place, ending at 321.6 of 375.
  draw: () => (
    <>
      <Rect width={375} height={194} fill={disc} />
      <Path d="M0 150q110-34 200-14t175-16v74H0z" fill={accent} />
      <Circle cx={102} cy={92} r={27} fill={main} />
      <Path d="M52 194q0-66 50-66t50 66z" fill={main} />
      <Path d="M52 194q0-66 50-66-26 18-26 66z" fill={dark} />
      {drawDay(168, 118, 16, [16, 28, 44, 70, 52, 34, 58, 40, 22, 12])}
    </>
  ),
});
