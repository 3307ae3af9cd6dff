/*
 * Draws two pictures in band tones: a row of bars with one highlighted, and a calendar page.
 */
import { Path, Rect } from 'react-native-svg';

import { createPicture } from '#ui/icons';

/**
 * The highlight goes to any bar that equals the maximum, here 78, and heights are also React keys,
 * so values must be unique. The tallest is fourth of seven, which puts it at the center, x = 120.
 */
const PHRASES = [22, 30, 24, 78, 26, 32, 20];

/** A phrase that stands out from the others. */
export const VbmStandsOut = createPicture('band', ({ light, main }) =>
  PHRASES.map((height, place) => (
    <Rect
      key={height}
      x={57 + place * 19}
      y={150 - height}
      width={12}
      height={height}
      rx={6}
      fill={height === Math.max(...PHRASES) ? main : light}
    />
  )),
);

/** A calendar page for a day without conversations. */
export const VbmQuietDay = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={66} y={40} width={108} height={110} rx={10} fill={light} />
      <Path d="M76 40h88q10 0 10 10v18H66V50q0-10 10-10z" fill={main} />
      <Rect x={88} y={28} width={8} height={24} rx={4} fill={dark} />
      <Rect x={144} y={28} width={8} height={24} rx={4} fill={dark} />
      <Rect x={86} y={106} width={68} height={6} rx={3} fill={accent} />
    </>
  ),
  { shadow: 110 },
);
