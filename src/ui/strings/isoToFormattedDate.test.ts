/*
 * Checks how a date is named for each unit, and that an unreadable one shows as missing.
 */
import { expect, test } from 'vitest';

import { isoToFormattedDate } from '#ui/strings';

// The texts suppose that now is June 13, 2025, in a zone ahead of UTC.
test.each([
  ['2025-06-13', 'd', 'Today'],
  ['2025-06-12T22:30:00Z', 'd', 'Today'],
  ['2025-06-12', 'd', 'Yesterday'],
  ['2025-06-11', 'd', 'Wed, Jun 11'],
  ['2024-06-13', 'd', 'Jun 13, 2024'],
  ['2025-06-15', 'w', 'Jun 9 – 15'],
  ['2024-07-30', 'w', 'Jul 29 – Aug 4, 2024'],
  ['2025-06-13', 'M', 'June 2025'],
  ['2025-06-13', 'y', '2025'],
  ['soon', 'd', '--'],
] as const)('%s by "%s" reads "%s"', (iso, unit, text) => {
  expect(isoToFormattedDate(iso, unit)).toBe(text);
});
