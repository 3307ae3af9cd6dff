import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { createSleepArchitecture } from './sleepIntervals';

/** "Light 00:00 01:00, Wake 01:00 01:05" */
function read(text: string) {
  return text.split(', ').map((one) => {
    const [stage = '', startTime, endTime] = one.split(' ');
    return { stage, startTime: `2025-06-13T${startTime}Z`, endTime: `2025-06-13T${endTime}Z` };
  });
}

test.each([
  ['one stage goes on', 'Light 00:00 01:00, Light 01:00 02:00', 'Light 00:00 02:00', ''],
  [
    'a short waking is only marked',
    'Light 00:00 01:00, Wake 01:00 01:05, Light 01:05 02:00',
    'Light 00:00 02:00',
    'Wake 01:00 01:05',
  ],
  [
    'a longer one stays',
    'Light 00:00 01:00, Wake 01:00 01:05:01, Light 01:05:01 02:00',
    'Light 00:00 01:00, Wake 01:00 01:05:01, Light 01:05:01 02:00',
    '',
  ],
  [
    'as does one at either end',
    'Wake 00:00 00:02, Deep 00:02 01:00, Wake 01:00 01:02',
    'Wake 00:00 00:02, Deep 00:02 01:00, Wake 01:00 01:02',
    '',
  ],
  [
    'small gaps are closed, by the later stage',
    'Deep 01:00 02:00, Light 02:04 03:00, REM 03:06 04:00',
    'Deep 01:00 02:00, Light 02:00 03:00, REM 03:06 04:00',
    '',
  ],
  [
    'what overlaps begins later, and what ends too early is left out',
    'Deep 01:00 02:00, Light 01:10 01:20, Deep 01:30 01:40, REM 01:50 03:00, REM 02:50 03:30',
    'Deep 01:00 02:00, REM 02:00 03:30',
    '',
  ],
])('%s', (_, sent, intervals, blips) => {
  expect(createSleepArchitecture(read(sent), false)).toEqual({
    isSimplifiedSession: false,
    intervals: read(intervals),
    blips: blips ? read(blips) : [],
  });
});

test('a stage that nobody knows yet is logged', () => {
  const night = createSleepArchitecture(read('Trance 00:00 01:00'), true);

  expect(night?.intervals).toMatchObject([{ stage: 'Unknown' }]);
  expect(simulatedPhone.log.lines()).toContainEqual(
    expect.objectContaining({ level: 'error', message: 'Unhandled SleepStage type: Trance' }),
  );
});

test('without a night there is none', () => {
  expect([null, []].map((sent) => createSleepArchitecture(sent, false))).toEqual([null, null]);
});
