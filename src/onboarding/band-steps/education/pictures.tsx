/*
 * Draws the pictures of the education pages as vector shapes. Three of them share one phone and
 * add their own screen content to it, and two of these also share a home screen that differs in
 * its paper colour and sign. The night picture is drawn on its own. Later shapes cover earlier
 * ones, so the order of the elements matters.
 */
import type { ReactNode } from 'react';
import { Circle, Path, Rect } from 'react-native-svg';

import { createPicture, type PictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * For open lines: without `fill: 'none'` the arcs would be filled in. The round ends also turn a
 * very short line into a dot, which the exclamation mark uses: its lower part is only 0.1 long,
 * but 2.8 wide.
 */
const ROUND = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A phone standing upright. Its screen reaches from 90, 32 to 150, 144. */
function createPhonePicture(drawScreen: (tones: PictureTones) => ReactNode) {
  // The screen content is drawn last and isn't clipped to the phone, so it may reach beyond the
  // body, which spans 84 to 156 across.
  return createPicture(
    'band',
    (tones) => (
      <>
        <Rect x={84} y={26} width={72} height={124} rx={13} fill={tones.main} />
        <Path d="M97 26h6v124h-6a13 13 0 0 1-13-13V39a13 13 0 0 1 13-13z" fill={tones.light} />
        <Rect x={90} y={32} width={60} height={112} rx={8} fill={colors.coreWhite} />
        <Rect x={112} y={36} width={16} height={4} rx={2} fill={tones.main} />
        {drawScreen(tones)}
      </>
    ),
    { shadow: 96, square: true },
  );
}

/**
 * The disc sits in the middle of the screen, at 120, 88. The waves mirror each other around x =
 * 120: the inner ones start 47 away, at 73 and 167, the outer ones 57 away, at 63 and 177.
 */
export const connEduRossel = createPhonePicture(({ accent }) => (
  <>
    <Circle cx={120} cy={88} r={21} fill={colors.toneDomain} />
    <Path
      d="M113 82l14 12-7 6V76l7 6-14 12"
      stroke={colors.coreWhite}
      strokeWidth={2.6}
      {...ROUND}
    />
    <Path
      d="M73 76a22 22 0 0 0 0 24M63 68a38 38 0 0 0 0 40M167 76a22 22 0 0 1 0 24M177 68a38 38 0 0 1 0 40"
      stroke={accent}
      strokeWidth={5}
      {...ROUND}
    />
  </>
));

/**
 * The highlighted row runs from 62 to 178, so it stands out 22 on each side of the phone. The
 * knob's right edge is at 165.5, which leaves 2.5 to the end of the switch at 168, the same gap as
 * above and below it.
 */
export const connEduSettings = createPhonePicture(({ main, disc }) => (
  <>
    <Path d="M99 54h26M99 114h42M99 128h32" stroke={disc} strokeWidth={6} {...ROUND} />
    <Rect x={62} y={68} width={116} height={34} rx={10} fill={main} />
    <Path d="M76 80h44M76 91h26" stroke={disc} strokeWidth={5} {...ROUND} />
    <Rect x={136} y={76} width={32} height={18} rx={9} fill={colors.brand550} />
    <Circle cx={159} cy={85} r={6.5} fill={colors.coreWhite} />
  </>
));

/** Draws home with a sign about the band. The sign's middle is at 81, 65. */
const createHomePicture = (paper: string, sign: string) =>
  createPhonePicture(({ main, disc }) => (
    <>
      <Rect x={97} y={90} width={46} height={20} rx={4} fill={disc} />
      <Rect x={97} y={116} width={46} height={20} rx={4} fill={disc} />
      <Rect x={62} y={48} width={116} height={34} rx={10} fill={paper} />
      <Circle cx={81} cy={65} r={10} fill={main} />
      <Path d={sign} stroke={colors.coreWhite} strokeWidth={2.8} {...ROUND} />
      <Path d="M101 60h62M101 71h38" stroke={main} strokeWidth={5} {...ROUND} />
    </>
  ));

/** Home with an exclamation mark. */
export const connEduBannerRossel = createHomePicture(colors.desert300, 'M81 60v5.5M81 70.2v.1');

/** Home with a clock. */
export const connEduLastSync = createHomePicture(colors.brand300, 'M81 59.5V65l4 2.5');

/**
 * The strap comes first, so that the wider body covers its middle. The moon is one path of two
 * arcs: a large one with radius 15, and a flatter way back with radius 12.5 that hollows it out.
 */
export const eduNightModeOrvelVistel = createPicture(
  'night',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={100} y={26} width={40} height={120} rx={12} fill={main} />
      <Path d="M112 26v120a12 12 0 0 1-12-12V38a12 12 0 0 1 12-12z" fill={light} />
      <Rect x={90} y={50} width={60} height={72} rx={17} fill={dark} />
      <Rect x={95} y={55} width={50} height={62} rx={12.5} fill={colors.space500} />
      <Path d="M122 71a15 15 0 1 0 12 21a12.5 12.5 0 0 1-12-21z" fill={accent} />
      <Circle cx={70} cy={66} r={2.4} fill={colors.coreWhite} />
      <Circle cx={66} cy={104} r={1.6} fill={colors.coreWhite} />
      <Circle cx={166} cy={56} r={1.6} fill={colors.coreWhite} />
      <Circle cx={174} cy={98} r={2.4} fill={colors.coreWhite} />
    </>
  ),
  { square: true },
);
