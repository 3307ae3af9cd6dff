/*
 * Composes sleep's pictures from the parts in `things`. Three small factories set the frame: a
 * round picture without margins, the kit's usual picture for the carousel, and a wide landscape
 * with a disc in its middle. The parts are drawn for the usual disc, with its center at 120, 86
 * and a radius of 74, so a frame moves or crops them instead of redrawing them. What is drawn
 * later lies on top, which makes the order of the elements part of each picture.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';
import { createFirework } from '#ui/numbers';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import {
  AlarmClock,
  Bed,
  Headphones,
  Hills,
  Moon,
  ScoreRing,
  Sheep,
  StageBlocks,
  Stars,
} from './things';

/**
 * Both sets are read once, at loading. `night` colors the ordinary pictures; `trouble` colors
 * SleepNullCore and the lanes and blocks of SleepEmptyChart.
 */
const { night, trouble } = pictureTones;

/** The ground at the bottom of the usual disc. */
const MEADOW = 'M49.5 108.5a74 74 0 0 0 141 0q-70.5-14-141 0z';

/** Shows only the usual disc, without the margins around it. */
function createRoundPicture(disc: string, drawThing: () => ReactNode) {
  // The disc reaches from 46 to 194 across and from 12 to 160 down. The view box begins at 45, 11
  // and is 150 wide and high, so it leaves 1 unit on each side. Nothing clips to the disc: a thing
  // that reaches beyond it stays visible in the corners, so outlines have to follow the edge
  // themselves.
  return importSvg({
    width: 160,
    height: 160,
    viewBox: '45 11 150 150',
    // The disc comes first, as the ground for the rest. `drawThing` is called as a plain function,
    // not mounted as a component.
    draw: () => (
      <>
        <Circle cx={120} cy={86} r={74} fill={disc} />
        {drawThing()}
      </>
    ),
  });
}

// Pictures that take the place of the score's ring.
export const SleepProcess = createRoundPicture(night.disc, () => (
  <>
    <Moon x={84} y={42} scale={0.8} />
    <Stars
      places={[
        [150, 36],
        [168, 62],
      ]}
    />
    <Path d={MEADOW} fill={night.main} />
    <G stroke={night.light} strokeWidth={7} strokeLinecap="round">
      <Path d="M98 110v34M142 110v34M84 118h72M84 132h72" />
    </G>
    <Sheep x={114} y={82} scale={0.85} pose="jumping" />
  </>
));
/**
 * Both hills follow the disc's edge with an arc of its own radius, 74, so their ends must lie on
 * it. The first begins at 53.8, 119: that is 66.2 to the left of the center and 33 below it, and
 * so 74 away. A moved end would leave a gap or stick out.
 */
export const SleepNullCore = createRoundPicture(trouble.disc, () => (
  <>
    <Moon x={124} y={70} scale={1.6} color={trouble.light} />
    <Path d="M53.8 119q38-28 74 0 31-17 60.2-3.8A74 74 0 0 1 53.8 119z" fill={trouble.main} />
    <Path d="M64.5 135q40-15 85 7 12-6 25.1-6A74 74 0 0 1 64.5 135z" fill={colors.core500} />
  </>
));
/**
 * The bed is made for full size, where its feet at 150 lie outside the disc, which is just 74 wide
 * at that height. Scaled by 0.8 and moved by 24, 10 it stays centered on 120, and its feet end at
 * 150 × 0.8 + 10 = 130, where the disc is wide enough for them.
 */
export const IconSleepSimplified = createRoundPicture(night.disc, () => (
  <>
    <Moon x={152} y={52} scale={0.9} />
    <Stars
      places={[
        [84, 40],
        [112, 58],
      ]}
    />
    <G transform="translate(24 10) scale(.8)">
      <Bed />
    </G>
  </>
));

/** The empty lanes of a missing night. */
export const SleepEmptyChart = importSvg({
  width: 240,
  height: 120,
  // The lanes lie 30 apart, and a block 20 high begins 10 above its lane: the one at 64 is
  // centered on 74. The disc comes after them, because it covers the lanes in the middle and the
  // left end of the third block, which begins at 154 while the disc reaches to 164.
  draw: () => (
    <>
      <Path d="M0 14h240M0 44h240M0 74h240M0 104h240" stroke={trouble.disc} strokeWidth={1.5} />
      <G fill={trouble.disc}>
        <Rect x={6} y={64} width={36} height={20} rx={4} />
        <Rect x={42} y={94} width={44} height={20} rx={4} />
        <Rect x={154} y={64} width={36} height={20} rx={4} />
        <Rect x={190} y={34} width={42} height={20} rx={4} />
      </G>
      <Circle cx={120} cy={60} r={44} fill={night.disc} />
      <Moon x={122} y={60} scale={1.3} />
    </>
  ),
});

/** For a ring's `scoreCelebrationAnimation`. */
export const SleepFirework = createFirework(20, [colors.space300, colors.desert400]);

/** A picture across the page that explains the score. */
export const SleepSheepBand = importSvg({
  width: 360,
  height: 120,
  viewBox: '0 60 360 120',
  // The view box cuts off the upper 60 of the landscape. The standing sheep has its feet at about
  // 126 + 31 × 0.6 = 144.6, which is where the front hill runs at that place. The jumping one ends
  // near 131, above the hill's 137 there. Moving a sheep sideways therefore means looking for a
  // new height as well.
  draw: () => (
    <>
      <Hills />
      <Sheep x={64} y={126} scale={0.6} pose="standing" />
      <Sheep x={176} y={112} scale={0.6} pose="jumping" />
      <Sheep x={290} y={132} scale={0.6} pose="lying" />
    </>
  ),
});

// Pictures for the education carousel.
export const SleepEducationCard0 = createPicture('night', ScoreRing);
/**
 * Cards 0 to 3 show the same four things as GettingStartedCard1 to GettingStartedCard4 further
 * down, so a change to one of them in `things` shows in the carousel and in the feed.
 */
export const SleepEducationCard1 = createPicture('night', StageBlocks);
export const SleepEducationCard2 = createPicture('night', AlarmClock, { shadow: 90 });
export const SleepEducationCard3 = createPicture('night', Headphones);
/**
 * Has the meadow of SleepProcess under a lying sheep. MEADOW ends on the edge of the usual disc,
 * so it fits as long as the picture is drawn on that disc.
 */
export const SleepEducationEndCap = createPicture('night', () => (
  <>
    <Moon x={152} y={46} />
    <Stars
      places={[
        [84, 42],
        [112, 54],
      ]}
    />
    <Path d={MEADOW} fill={night.main} />
    <Sheep x={112} y={100} scale={0.95} pose="lying" />
  </>
));

/** Puts a thing on its disc into a landscape as wide as the card. */
function createScene(Thing: () => ReactNode) {
  // The landscape is 360 wide and the card 320, so the view box leaves out 20 on both sides. Its
  // middle is at 180, 90.
  return importSvg({
    width: 320,
    height: 180,
    viewBox: '20 0 320 180',
    // The group brings the disc to the middle of the card: 120 × 0.88 + 74 = 179.6 across and 86 ×
    // 0.88 + 14 = 89.7 down. The thing stands in the same group and keeps its place on the disc. A
    // new scale needs a new shift as well.
    draw: () => (
      <>
        <Hills />
        <G transform="translate(74 14) scale(.88)">
          <Circle cx={120} cy={86} r={74} fill={night.disc} />
          <Thing />
        </G>
      </>
    ),
  });
}

// Pictures for the feed's education cards.
export const GettingStartedCard1 = createScene(ScoreRing);
/**
 * The numbers run one ahead of the carousel's: this is the thing of SleepEducationCard1.
 */
export const GettingStartedCard2 = createScene(StageBlocks);
export const GettingStartedCard3 = createScene(AlarmClock);
export const GettingStartedCard4 = createScene(Headphones);
