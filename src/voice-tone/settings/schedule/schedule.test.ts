import { expect, test } from 'vitest';

import type { AdcTimeWindow } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { estimateADCBatteryLifeInDays } from './batteryLife';
import {
  convertToAdcTimeWindows,
  findScheduleFailure,
  NEW_WINDOW,
  toEditedWindow,
} from './schedule';

const HOUR = 3600;
const hours = (start: number, end: number): AdcTimeWindow => ({
  startTimeFromMidnightSecsLocal: start * HOUR,
  endTimeFromMidnightSecsLocal: end * HOUR,
});
const edited = (...windows: [start: number, end: number][]) =>
  windows.map(([start, end]) => toEditedWindow(hours(start, end)));

test.each([
  ['two that touch', edited([12, 24], [9, 12]), null],
  ['none', [], null],
  ['one hour', edited([9, 10]), null],
  ['less than an hour', edited([9, 9.75]), 'windowLengthTooShort'],
  ['no length', edited([9, 9]), 'startTimeGreaterThanEndTime'],
  ['an end before the start', edited([21, 9]), 'startTimeGreaterThanEndTime'],
  ['one in the other', edited([8, 20], [9, 10]), 'overlappingWindows'],
  ['three', edited([1, 2], [3, 4], [5, 6]), 'maxNumberExceeded'],
  [
    'one without its times, and a bad one',
    [...edited([21, 9]), NEW_WINDOW],
    'undefinedTimeWindowProperties',
  ],
])('a schedule with %s', (_, windows, failure) => {
  expect(findScheduleFailure(windows)).toBe(failure);
});

test('midnight is the end of the day where a window ends, and its start where one starts', () => {
  expect(convertToAdcTimeWindows(edited([0, 1.5], [22, 24]))).toEqual([
    hours(0, 1.5),
    hours(22, 24),
  ]);
});

test.each([
  ['the document has them', hours(9, 21), 'highFreq', 1],
  ['the document lacks the hours', hours(9, 16), 'highFreq', '3'],
  ['the document lacks the frequency', hours(9, 19), 'highFreq', '2'],
  ['the document has the other one', hours(9, 19), 'lowFreq', 3],
  ['minutes are left over', hours(8, 21.9), 'highFreq', 1],
  ['it listens nearly all day', hours(6, 20), 'lowFreq', '2'],
] as const)('the days of battery when %s', async (_, window, frequency, days) => {
  expect(await estimateADCBatteryLifeInDays([window], frequency)).toBe(days);
});

test('the days of battery without the document', async () => {
  simulatedPhone.steps.refuse('RemoteConfiguration.get');
  const estimates = await Promise.all(
    [0, 2, 5, 6, 8, 10, 12, 13].flatMap((length) =>
      (['highFreq', 'lowFreq'] as const).map((frequency) =>
        estimateADCBatteryLifeInDays([hours(0, length)], frequency),
      ),
    ),
  );
  expect(estimates.join('')).toBe('5555443423221211');
});
