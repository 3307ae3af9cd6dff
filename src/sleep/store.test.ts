/*
 * Checks that the beginning of the shown range follows from its end and the granularity. Each case
 * sends two actions through the reducer, first the range and then the granularity, and compares
 * the whole state afterward.
 */
import { expect, test } from 'vitest';

import { sleepDomainActionCreators as actions } from './actions';
import { sleepDomainReducer } from './store';

// The month goes back to the same day of February, which is 29 days in this leap year, and the
// week goes back 7 days.
test.each([
  ['D', '2024-03-09'],
  ['W', '2024-03-03'],
  ['M', '2024-02-10'],
  ['Y', '2023-03-10'],
] as const)('with the granularity %s the range begins on %s', (granularity, date) => {
  // The beginning is no date on purpose: the right result can then come from the end alone. It
  // also shows that a range is stored without being parsed.
  const range = actions.setSleepDomainDateRange('2024-03-10T17:00:00Z', 'any text');
  const before = sleepDomainReducer(undefined, range);
  expect(before.afterDate).toBe('any text');

  const after = sleepDomainReducer(before, actions.setSleepDomainTimeGranularity(granularity));
  // The hour stays at 17:00Z in all four cases, even where the steps cross a clock change in the
  // phone's time zone.
  expect(after.toJS()).toEqual({
    timeGranularity: granularity,
    beforeDate: '2024-03-10T17:00:00Z',
    afterDate: `${date}T17:00:00Z`,
  });
});
