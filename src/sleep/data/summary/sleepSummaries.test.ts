import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { createRelativeTime } from '#platform/relative-time';

import { SleepSummaryDataSilo } from './index';
import { resetWithTreatments } from './summary.fixtures';

beforeEach(() => resetWithTreatments());

test.each(['D', 'W', 'M'] as const)('the service answers for a period of kind %s', async (kind) => {
  const relativeTime = createRelativeTime(DateTime.fromISO('2025-06-12'), kind);
  expect(await SleepSummaryDataSilo.refresh({ relativeTime })).toMatchObject({
    type: 'Success',
    data: { type: kind, relativeTime },
  });
});

test('a year is refused', async () => {
  const relativeTime = createRelativeTime(DateTime.fromISO('2025-06-12'), 'Y');
  expect(await SleepSummaryDataSilo.refresh({ relativeTime })).toMatchObject({
    error: { message: 'Unsupported time granularity: year' },
  });
});
