/*
 * Paints the scenes of the feed cards, and a last square picture that has no window.
 * createCardPicture takes a time of day and the things to show, and gives importSvg a function
 * that paints from back to front. A card's own parts enter at two depths: outside is painted
 * behind the sill, things in front of it. Parts from ./things are placed by their foot or center,
 * so the same y puts them on the same ground.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import {
  At,
  Device,
  LINE,
  Moon,
  Nightstand,
  SleeperInBed,
  Speaker,
  Sun,
  SunClock,
  Waves,
} from './things';

const { disc, light, main, dark: pale, accent } = pictureTones.night;

/**
 * The first hill color belongs to the far ridge and the second to the near one, which is painted
 * over it.
 */
const SKIES = {
  morning: { sky: colors.desert200, hills: [colors.desert400, colors.space300, main] },
  evening: { sky: disc, hills: [colors.space400, main, colors.space300] },
};

/** Draws things on a window sill, with hills behind them. They stand on the line at 190. */
function createCardPicture(
  time: keyof typeof SKIES,
  things: ReactNode,
  {
    width = 375,
    height = 220,
    outside,
  }: { width?: number; height?: number; outside?: ReactNode } = {},
) {
  const { sky, hills } = SKIES[time];
  return importSvg({
    width,
    height,
    // The hills are drawn for 375 by 220, as in 170 + 205 = 375, and don't stretch. On a picture
    // 233 high, the sill hides that: it fills the 233 - 188 = 45 down to the bottom edge.
    draw: () => (
      <>
        <Rect width={width} height={height} fill={sky} />
        <Path d="M0 116q80-50 170-14t205-22v140H0z" fill={hills[0]} />
        <Path d="M0 150q110-40 210-6t165-20v96H0z" fill={hills[1]} />
        {outside}
        <Rect y={188} width={width} height={height - 188} fill={pale} />
        <Rect y={188} width={width} height={7} fill={colors.coreWhite} />
        {things}
      </>
    ),
  });
}

/**
 * The pale circle reaches down to 132 + 80 = 212. It has to be in outside, so that the sill covers
 * the part below 188.
 */
export const WakeupLightFeedCard = createCardPicture(
  'morning',
  <Device x={188} y={190} scale={1.25} />,
  {
    outside: (
      <>
        <Sun x={292} y={62} scale={1.2} />
        <Circle cx={178} cy={132} r={80} fill={colors.coreWhite} opacity={0.45} />
      </>
    ),
  },
);

export const QuickStartGuideFeedCard = createCardPicture(
  'evening',
  <>
    <Device x={138} y={190} scale={1.25} />
    <At x={258} y={190}>
      <Path d="M0-4q-22-14-46-6v-52q24-8 46 6z" fill={colors.coreWhite} />
      <Path d="M0-4q22-14 46-6v-52q-24-8-46 6z" fill={colors.space200} />
      <G {...LINE} stroke={light} strokeWidth={5}>
        <Path d="M-34-48q12-2 22 3M-34-34q12-2 22 3M12-45q10-5 22-3M12-31q10-5 22-3" />
      </G>
    </At>
  </>,
);

/**
 * The device shares the point 296, 160 with the nightstand, and so stands on its top. The
 * nightstand's height is scaled too: 160 + 52 * 1.1 = 217.2, just inside the picture.
 */
export const PrivacyRaveloFeedCard = createCardPicture(
  'evening',
  <>
    <Moon x={84} y={48} scale={1.2} />
    <SleeperInBed x={40} y={212} scale={1.35} />
    <Waves x={262} y={122} />
    <Nightstand x={296} y={160} height={52} scale={1.1} />
    <Device x={296} y={160} scale={0.85} />
  </>,
);

/**
 * SunClock is placed by its center, so its edge meets the sill at 131 + 44 * 1.35 = 190.4. The
 * wavy line runs from -10 to 382 to keep its round ends out of sight.
 */
export const SmartAlarmFeedCard = createCardPicture(
  'morning',
  <SunClock x={188} y={131} scale={1.35} />,
  {
    outside: (
      <Path
        {...LINE}
        d="M-10 160q24-44 49 0t49 0 49 0 49 0 49 0 49 0 49 0 49 0"
        stroke={colors.coreWhite}
        strokeWidth={7}
      />
    ),
  },
);

export const SayraSmartAlarmsFeedCard = createCardPicture(
  'morning',
  <>
    <Speaker x={118} y={191} scale={1.35} />
    <SunClock x={248} y={135} scale={1.25} />
  </>,
  { width: 369, height: 233 },
);

export const SayraRoutinesFeedCard = createCardPicture(
  'evening',
  <>
    <Moon x={188} y={58} scale={1.4} />
    <Speaker x={118} y={191} scale={1.35} />
    <At x={262} y={190}>
      <Path d="M-30-58L-18-104h36l12 46z" fill={accent} />
      <Path d="M-4-58h8v50h-8z" fill={pale} />
      <Rect x={-22} y={-9} width={44} height={9} rx={4.5} fill={light} />
    </At>
  </>,
  { width: 375, height: 221 },
);

export const AskSayraFeedCard = createCardPicture(
  'evening',
  <>
    <Speaker x={124} y={191} scale={1.35} />
    <At x={236} y={84}>
      <Path d="M-40 30l-26 26 46-16z" fill={colors.coreWhite} />
      <Rect x={-64} y={-44} width={128} height={88} rx={26} fill={colors.coreWhite} />
      <Moon x={0} y={1} scale={1.5} color={main} />
    </At>
  </>,
);

/**
 * The device's foot at 149 lies within the table, which begins at 147, so no gap shows between
 * them.
 */
export const CalibrationReminderCard = createPicture(
  'night',
  () => (
    <>
      <Waves x={96} y={102} />
      <Device x={134} y={149} />
      <Rect x={44} y={147} width={152} height={8} rx={4} fill={light} />
    </>
  ),
  { square: true },
);
