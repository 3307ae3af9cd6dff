// Parts of the pictures. All of them stand on the line at 150, in the night's colors.

import { Circle, G, Path, Rect } from 'react-native-svg';

import { pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * Read once, when the module loads, so the parts keep these colors whatever frame they are drawn
 * in. The set's `dark` goes by the name `pale` here. Moon alone takes another color from outside.
 */
const { disc, light, main, dark: pale, accent } = pictureTones.night;
/**
 * For strokes. Without `fill: 'none'` an open line would be filled as an area, in black by
 * default. It is spread before the other attributes, so that one of them can still override it.
 */
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A crescent about 36 wide, around a point. */
export function Moon({
  x,
  y,
  scale = 1,
  color = accent,
}: {
  /**
   * The center of the crescent's outer circle, in the coordinates of the surrounding group.
   */
  x: number;
  y: number;
  /**
   * Enlarges around that center and doesn't move it: a scale of 0.8 makes the outer radius 18 ×
   * 0.8 = 14.4.
   */
  scale?: number;
  color?: string;
}) {
  // The shift is written before the scale and so is applied after it. The other way round, x and y
  // would be scaled too, and a smaller moon would also slide toward the corner. The path itself is
  // an outer arc of radius 18 around 0, 0 and an inner one of 15 back to its start, open to the
  // upper right.
  return (
    <Path
      transform={`translate(${x} ${y}) scale(${scale})`}
      d="M2-18a18 18 0 1 0 15 24A15 15 0 0 1 2-18z"
      fill={color}
    />
  );
}

/**
 * Each place is a pair of x and y. The size is fixed, also inside a scaled group's own units, and
 * an empty list draws nothing.
 */
export function Stars({ places }: { places: readonly (readonly [number, number])[] }) {
  // The x serves as the key, so two stars of one picture must not stand exactly above each other.
  return places.map(([x, y]) => <Circle key={x} cx={x} cy={y} r={2.2} fill={colors.coreWhite} />);
}

/**
 * A closed outline of arcs around 0, 0. Sheep draws it twice, so the shape is kept in one place.
 */
const WOOL =
  'M-30 6a12 12 0 0 1-2-22 13 13 0 0 1 17-14 15 15 0 0 1 26-2 13 13 0 0 1 19 11 12 12 0 0 1 2 23 11 11 0 0 1-17 8 13 13 0 0 1-22 1A12 12 0 0 1-30 6z';

interface SheepProps {
  /** The middle of the sheep's wool. */
  x: number;
  y: number;
  scale?: number;
  /**
   * Chooses the legs, and for a lying sheep also the place and the tilt of the head.
   */
  pose: 'jumping' | 'lying' | 'standing';
}

const LEGS = {
  standing: 'M-18 8v20M-8 10v20M10 10v20M20 8v20',
  jumping: 'M-22 6l-14 14M-14 10l-10 18M20 6l18-2M14 12l18 6',
  lying: '',
};

/** A sheep that looks to the right. Standing, it has its feet 31 below its middle. */
export function Sheep({ x, y, scale = 1, pose }: SheepProps) {
  // Legs come first, so that the wool hides where they begin, and the head comes last, over the
  // wool. The second wool is a bit smaller and shifted to the upper left, which leaves a darker
  // rim at the right and the bottom: a corner at 32 moves to 32 × 0.9 − 3 = 25.8, one at −32 just
  // to −31.8. A lying sheep holds its head 16 lower and tilted by 14 degrees; the tilt is applied
  // before the shift, so the head turns around itself.
  return (
    <G transform={`translate(${x} ${y}) scale(${scale})`}>
      <Path {...LINE} d={LEGS[pose]} stroke={accent} strokeWidth={6} />
      <Path d={WOOL} fill={pale} />
      <Path d={WOOL} fill={colors.coreWhite} transform="translate(-3 -2) scale(.9 .92)" />
      <G transform={pose === 'lying' ? 'translate(35 2) rotate(14)' : 'translate(36 -14)'}>
        <Path d="M-12-8q10-8 20 0 8 8 5 15-3 6-11 5-14-4-14-20z" fill={accent} />
        <Path d="M-10-7q-12 0-14 9 10 4 16-3z" fill={light} />
        <Path {...LINE} d="M1 0q3 3 6 0" stroke={disc} strokeWidth={2.4} />
      </G>
    </G>
  );
}

/**
 * A fixed picture, not a real score. The arc runs clockwise from the top to a point 43.7 to the
 * left of the center and 14.2 above it, which is 288 of 360 degrees, or 80%. Another share needs a
 * new end point on the same radius of 46, and below one half also another large-arc flag.
 */
export function ScoreRing() {
  // The full circle is the track and has to lie under the arc, which has the same width and would
  // otherwise vanish.
  return (
    <>
      <Circle {...LINE} cx={120} cy={86} r={46} stroke={main} strokeWidth={14} />
      <Path {...LINE} d="M120 40a46 46 0 1 1-43.7 31.8" stroke={accent} strokeWidth={14} />
      <Moon x={121} y={86} color={colors.coreWhite} />
    </>
  );
}

/** Blocks as in a night's graph: down into deep sleep, and up to the dreams. */
export function StageBlocks() {
  // Each block begins 2 before the one to its left ends, such as 88 against 90, so that the steps
  // read as one night. The lanes are 28 apart and the blocks 24 high, which leaves 4 between two
  // lanes.
  return (
    <>
      <Rect x={56} y={80} width={34} height={24} rx={5} fill={light} />
      <Rect x={88} y={108} width={42} height={24} rx={5} fill={pale} />
      <Rect x={128} y={80} width={24} height={24} rx={5} fill={light} />
      <Rect x={150} y={52} width={34} height={24} rx={5} fill={accent} />
      <Moon x={98} y={46} color={colors.coreWhite} />
    </>
  );
}

/**
 * Built from the back to the front: feet, bells, body, shade, face and hands. The bells mirror
 * each other around 120, so a change to one belongs into the other as well.
 */
export function AlarmClock() {
  // The shade covers everything right of 128 inside the body's radius of 44. The face, with a
  // radius of 32, then hides its inner part, and what stays is a darker rim on the right. The
  // hands meet at the body's center, 120, 102; the long one points to twelve and the short one to
  // about four.
  return (
    <>
      <Path {...LINE} d="M96 138l-10 10M144 138l10 10" stroke={pale} strokeWidth={8} />
      <Path d="M78 74a22 22 0 0 1 30-24zM162 74a22 22 0 0 0-30-24z" fill={accent} />
      <Circle cx={120} cy={102} r={44} fill={light} />
      <Path d="M128 58.7a44 44 0 0 1 0 86.6z" fill={main} />
      <Circle cx={120} cy={102} r={32} fill={colors.coreWhite} />
      <Path {...LINE} d="M120 82v20l13 9" stroke={disc} strokeWidth={6} />
    </>
  );
}

/**
 * The moon stands where a head would be. The band spans 76 to 164, and the cups are centered on 77
 * and 163, close to its ends. They are drawn after the band, because its ends at 100 have to
 * disappear behind them.
 */
export function Headphones() {
  return (
    <>
      <Moon x={120} y={94} scale={1.2} />
      <Path {...LINE} d="M76 100v-12a44 44 0 0 1 88 0v12" stroke={pale} strokeWidth={8} />
      <Rect x={65} y={90} width={24} height={42} rx={11} fill={colors.coreWhite} />
      <Rect x={151} y={90} width={24} height={42} rx={11} fill={light} />
    </>
  );
}

/**
 * Reaches from 50 to 190, nearly as wide as the usual disc and down to 150, so on a disc it has to
 * be scaled down. The blanket covers the right end of the pillow. The mattress comes last: it
 * hides the lowest 4 of the blanket and joins the two posts.
 */
export function Bed() {
  return (
    <>
      <Rect x={50} y={70} width={10} height={80} rx={5} fill={light} />
      <Rect x={180} y={104} width={10} height={46} rx={5} fill={light} />
      <Rect x={62} y={92} width={42} height={22} rx={10} fill={colors.coreWhite} />
      <Path d="M92 118q2-24 26-24h42q22 0 22 24z" fill={accent} />
      <Rect x={54} y={114} width={132} height={20} rx={4} fill={pale} />
    </>
  );
}

/** A landscape of 360 by 180, from edge to edge. */
export function Hills() {
  // Runs from the back to the front: the sky, then three hills. Each hill is filled down to the
  // lower edge at 180, so a nearer one simply covers the foot of the one behind it. In another
  // order the far hills would hide the near ones.
  return (
    <>
      <Rect width={360} height={180} fill={colors.space100} />
      <Path d="M0 104q64-46 150-10t210-18v104H0z" fill={pale} />
      <Path d="M0 128q90-34 190-8t170-14v74H0z" fill={light} />
      <Path d="M0 154q160-32 360-2v28H0z" fill={main} />
    </>
  );
}
