import { expect, test } from 'vitest';

import { countdownText } from './countdownText';

const repeated = (...repetitionsTimeStampsMilliSecs: number[]) => ({
  repetitionsCount: repetitionsTimeStampsMilliSecs.length,
  repetitionsTimeStampsMilliSecs,
});

test.each([
  [
    'within the time',
    { countdownStartMilliSecs: 2000, durationMilliSecs: 9000 },
    [
      [2000, ''],
      [2001, '9'],
      [5400, '6'],
      [5600, '5'],
      [10_400, '1'],
      [10_600, ''],
      [11_000, ''],
    ],
  ],
  [
    'of repetitions that are left',
    repeated(1000, 3000, 5500),
    [
      [1000, ''],
      [1001, '3'],
      [3000, ''],
      [4000, '2'],
      [5501, '1'],
      [7999, '1'],
      [8000, ''],
    ],
  ],
  [
    'of a single repetition',
    repeated(1000),
    [
      [999, ''],
      [2999, '1'],
      [3000, ''],
    ],
  ],
  ['of no repetitions', repeated(), [[1, '']]],
] as const)('the count %s', (_, countdown, texts) => {
  expect(texts.map(([time]) => countdownText(countdown, time))).toEqual(
    texts.map(([, text]) => text),
  );
});
