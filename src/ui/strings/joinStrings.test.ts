import { expect, test } from 'vitest';

import { joinStrings } from './joinStrings';

test("tables are joined, and a key that stands twice doesn't compile", () => {
  const joined = joinStrings({ save: 'Save' }).and({}).and({ reset: 'Reset' });
  expect(joined.table).toEqual({ save: 'Save', reset: 'Reset' });

  // @ts-expect-error -- The first table has it.
  joined.and({ save: 'Keep', close: 'Close' });
});
