/*
 * Checks the band of angles at its edges, and which angle is chosen for each orientation.
 */
import { expect, test } from 'vitest';

import { getPhoneAngleBasedOnOrientation, isPitchWithinThreshold } from './levelerGeometry';

test('a phone stands right while it leans back by 15 to 25 degrees', () => {
  // Both ends of the band count as inside. NaN fails, since each comparison with it is false.
  expect([-25.1, -25, -20, -15, -14.9, Number.NaN].map(isPitchWithinThreshold)).toEqual([
    false,
    true,
    true,
    true,
    false,
    false,
  ]);
});

test('a phone on its long side leans back by its roll, whichever side that is', () => {
  const rolls = [45, -20, 100, -100, undefined];
  const angles = rolls.map((roll) => getPhoneAngleBasedOnOrientation({ pitch: 3, roll }, true));
  expect(angles).toEqual([45, -20, -10, -80, undefined]);
  expect(getPhoneAngleBasedOnOrientation({ pitch: 3, roll: 100 }, false)).toBe(3);
});
