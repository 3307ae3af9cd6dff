import { expect, test } from 'vitest';

import {
  getLevelRectangleParams,
  getPhoneAngleBasedOnOrientation,
  isPitchWithinThreshold,
} from './levelerGeometry';

test('a phone stands right while it leans back by 15 to 25 degrees', () => {
  expect([-25.1, -25, -20, -15, -14.9, Number.NaN].map(isPitchWithinThreshold)).toEqual([
    false,
    true,
    true,
    true,
    false,
    false,
  ]);
});

test('the bar ends in the middle of the screen when the phone stands right, and stays on it', () => {
  const heights = [-20, -25, -15, -110, -170, 70, 90, Number.NaN].map(
    (angle) => getLevelRectangleParams(angle, 360).height,
  );

  expect(heights).toEqual([180, 190, 170, 360, 360, 0, 0, 0]);
});

test('a phone on its long side leans back by its roll, whichever side that is', () => {
  const rolls = [45, -20, 100, -100, undefined];
  const angles = rolls.map((roll) => getPhoneAngleBasedOnOrientation({ pitch: 3, roll }, true));
  expect(angles).toEqual([45, -20, -10, -80, undefined]);
  expect(getPhoneAngleBasedOnOrientation({ pitch: 3, roll: 100 }, false)).toBe(3);
});
