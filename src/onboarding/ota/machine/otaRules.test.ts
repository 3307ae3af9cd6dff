/*
 * Checks the pure rules for versions, battery and time limits at their exact boundaries.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { findExceededLimit, isBatteryGood, isInsideWindow } from './otaRules';

test('both ends of the window lie inside it', () => {
  const window = { minimumVersion: 115, maximumVersion: 120 };
  const inside = [114, 115, 120, 121].filter((version) => isInsideWindow(version, window));
  expect(inside).toEqual([115, 120]);
});

// 30 of 100 is exactly the least share of 0.3 and passes. 50 of 255 is about 0.2 and fails, which
// shows that the scale counts. A scale of 0 fails without a division, unless the band is charging
// or full.
test.each([
  [29, 100, 'DISCHARGING', false],
  [30, 100, 'DISCHARGING', true],
  [50, 255, 'UNKNOWN', false],
  [50, 0, 'UNKNOWN', false],
  [1, 100, 'CHARGING', true],
  [0, 0, 'FULL', true],
] as const)('a battery at %i of %i, %s: %s', (batteryLevel, batteryScale, batteryStatus, good) => {
  const battery = { batteryLevel, batteryScale, batteryStatus };
  expect(isBatteryGood({ ...simulatedPhone.band.deviceInformation(), ...battery })).toBe(good);
});

// With an otaRequired time of 1000, the limit is 100 - 30 = 70, reached at 1070. An otaRequired
// time older than otaUnknown belongs to an earlier hop, so the full 100 applies.
test.each([
  ['before any hop', {}, 5000, undefined],
  ['while checking', { otaUnknown: 1000 }, 1099, undefined],
  ['while checking', { otaUnknown: 1000 }, 1100, 100],
  ['while checking after an earlier hop', { otaRequired: 900, otaUnknown: 1000 }, 1099, undefined],
  ['while updating', { otaUnknown: 0, otaRequired: 1000 }, 1069, undefined],
  ['while updating', { otaUnknown: 0, otaRequired: 1000 }, 1070, 70],
])('the limit %s (%o) at %i', (_when, enteredAt, now, limit) => {
  const limits = { maxSingleHopWaitingMillis: 100, maxUnknownWaitingMillis: 30 };
  expect(findExceededLimit(enteredAt, limits, now)).toBe(limit);
});
