import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { openKeptWeek } from './keptWeeks';

test.each([
  ['2026-11-30', '2026-12-07'],
  ['2026-12-28', '2027-01-04'],
])('the weeks of %s and %s each keep their menu', async (...days) => {
  simulatedPhone.reset({ signedIn: true });
  simulatedPhone.clock.set(`${days[0]}T12:00`);
  const ratio = { carbRatio: 50, proteinRatio: 25, fatRatio: 25 };
  const weeks = days.map((day) => openKeptWeek(DateTime.fromISO(day)));
  for (const week of weeks) await week.keep({ meals: [], ratio, pictures: {} });
  for (const week of weeks) expect(await week.recall()).toBeDefined();
});
