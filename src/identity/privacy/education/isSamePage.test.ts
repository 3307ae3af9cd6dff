import { expect, test } from 'vitest';

import { isSamePage } from './isSamePage';

test.each([
  ['https://a.test', 'https://a.test/', true],
  ['https://A.test:443?x=1', 'https://a.test/?x=1', true],
  ['https://a.test/my data', 'https://a.test/my%20data#top', true],
  ['https://a.test/faq', 'https://a.test/faq/more', false],
  ['https://a.test/faq?x=1', 'https://a.test/faq?x=2', false],
  ['https://a.test/faq', 'http://a.test/faq', false],
  ['https://a.test', 'https://a.test.evil.test/', false],
  ['https://a.test', 'https://a.test@evil.test/', false],
])('%s and %s: %s', (page, address, isSame) => {
  expect(isSamePage(page, address)).toBe(isSame);
});
