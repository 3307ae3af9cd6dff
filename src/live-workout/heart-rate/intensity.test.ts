import { expect, test } from 'vitest';

import { calculateHeartRateIntensity } from './intensity';

test.each([
  [30, 133, 'high'],
  [30, 132, 'medium'],
  [30, 95, 'medium'],
  [30, 94, 'low'],
  [30, 0, 'unknown'],
  [40, 126, 'high'],
])('at %i years, %i bpm is %s', (age, bpm, intensity) => {
  expect(calculateHeartRateIntensity(age, bpm)).toBe(intensity);
});
