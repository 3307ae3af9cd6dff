import { expect, test } from 'vitest';

import { liveRegionProps } from './liveRegionProps.ts';

// By its whole name it's the phone's variant. Elsewhere tests draw with the browser's.
test('a phone makes no live region: the kit says its text already, and Android would say it twice', () => {
  expect(liveRegionProps('polite')).toEqual({});
});
