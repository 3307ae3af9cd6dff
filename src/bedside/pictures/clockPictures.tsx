/*
 * Draws the device's clock face with a given text in strokes, like a segment display.
 * createClockPicture first works out where each character begins, then centers the row on a field
 * of 120 by 80 and paints the optional sign last. The positions are computed once for each
 * picture, when the module loads, and the drawing function reuses them.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';

import { LINE } from './things';

const { disc, accent } = pictureTones.night;

/**
 * Each stroke begins with its own M command, so strokes can be joined into one path in any order.
 */
const TOP = 'M4 0h10';
const MIDDLE = 'M4 16h10';
const BOTTOM = 'M4 32h10';
const UPPER_LEFT = 'M0 4v8';
const UPPER_RIGHT = 'M18 4v8';
const LOWER_LEFT = 'M0 20v8';
const LOWER_RIGHT = 'M18 20v8';

/** The strokes of each character, on a field of 18 by 32. */
const STROKES_OF: Readonly<Record<string, string>> = {
  0: TOP + UPPER_RIGHT + LOWER_RIGHT + BOTTOM + LOWER_LEFT + UPPER_LEFT,
  1: UPPER_RIGHT + LOWER_RIGHT,
  2: TOP + UPPER_RIGHT + MIDDLE + LOWER_LEFT + BOTTOM,
  5: TOP + UPPER_LEFT + MIDDLE + LOWER_RIGHT + BOTTOM,
  7: TOP + UPPER_RIGHT + LOWER_RIGHT,
  E: TOP + UPPER_LEFT + MIDDLE + LOWER_LEFT + BOTTOM,
  '-': MIDDLE,
};

const DIGIT = 18;
const COLON = 4;
const GAP = 8;

/** Draws the text on the device's clock, with a sign above its right end. */
function createClockPicture(shown: string, sign?: ReactNode) {
  // A character starts after the widths and gaps of those before it. For "7:00" that gives 0, 18 +
  // 8 = 26, 26 + 4 + 8 = 38 and 64.
  const letters = Array.from(shown, (letter, index) => {
    const before = Array.from(shown.slice(0, index), (other) => (other === ':' ? COLON : DIGIT));
    return { letter, x: before.reduce((sum, width) => sum + width + GAP, 0) };
  });
  // The last character is counted as a digit, so a text shouldn't end in a colon. "7:00" is 64 +
  // 18 = 82 wide and begins at 60 - 41 = 19.
  const width = (letters.at(-1)?.x ?? 0) + DIGIT;

  return importSvg({
    width: 120,
    height: 80,
    // Without a sign, a top of 24 centers the 32 high strokes; a sign pushes them down by 8. The
    // colon's tiny strokes become dots through their round caps. Offsets serve as keys because
    // characters can repeat.
    draw: () => (
      <>
        <Rect width={120} height={80} rx={18} fill={disc} />
        <G {...LINE} stroke={accent} strokeWidth={4.5}>
          {letters.map(({ letter, x }) => (
            <Path
              key={x}
              transform={`translate(${60 - width / 2 + x} ${sign ? 32 : 24})`}
              d={letter === ':' ? 'M2 10v.1M2 22v.1' : STROKES_OF[letter]}
            />
          ))}
        </G>
        {sign}
      </>
    ),
  });
}

export const DigitalClock = createClockPicture('7:00');
export const DigitalClockOffline = createClockPicture(
  '7:00',
  <G {...LINE} stroke={accent} strokeWidth={2.5} transform="translate(100 16)">
    <Path d="M-8-2a11 11 0 0 1 16 0M-4.5 2a6 6 0 0 1 9 0M0 5.5v.1M-8-7L8 8" />
  </G>,
);
export const DigitalClockAlarm = createClockPicture(
  '7:00',
  <Circle cx={99} cy={17} r={4} fill={accent} />,
);
export const DigitalClockE1 = createClockPicture('E1');
export const DigitalClockE2 = createClockPicture('E2');
export const DigitalClock15 = createClockPicture('15');
export const DigitalClockDash = createClockPicture('--');
