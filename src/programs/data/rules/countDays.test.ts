/*
 * Checks the counting of done, wanted and needed days, for no record, a single part and several
 * weeks.
 */
import { expect, test } from 'vitest';

import type { AdherenceRecord } from '#programs/base';

import { countDays } from './countDays';
import { createWrapper } from './rules.fixtures';

/** Weeks of four days, with the number of done and wanted days. */
function inWeeks(...weeks: [done: number, wanted?: number][]): AdherenceRecord {
  const segments = weeks.flatMap(([done, expectedValue]) => {
    const states = [1, 2, 3, 4].map((day) => (day <= done ? 'ADHERED' : 'NO_DATA'));
    const { adherence } = createWrapper({ start: '2025-06-13', states });
    return (adherence?.segments ?? []).map((segment) => ({
      ...segment,
      outcome: { ...segment.outcome, expectedValue },
    }));
  });
  return { segments, rate: { isAdhered: true, value: 1 } };
}

// A single part ignores its wanted number, hence 3 of 4. With several, each week is capped first:
// 4 done of 3 wanted gives 3, plus 1 of 3 makes 4 of 6. The needed halves are rounded up per week,
// 2 + 2.
test.each([
  ['nothing is known', undefined, { count: 0, total: 21, needed: 11 }],
  ['there is one part', inWeeks([3, 1]), { count: 3, total: 4, needed: 2 }],
  ['a week has more', inWeeks([4, 3], [1, 3]), { count: 4, total: 6, needed: 4 }],
  ['a week wants all', inWeeks([4, 3], [4]), { count: 7, total: 7, needed: 4 }],
])('when %s', (_, adherence, days) => expect(countDays(adherence, 21)).toEqual(days));
