import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { renderPages } from '#simulator/testing';

import { ulvetManifest } from '../manifest';

test.each([
  { name: 'Maya', greeting: 'Hello user, Maya' },
  { name: undefined, greeting: 'Hello user,' },
])('greets with "$greeting"', async ({ name, greeting }) => {
  await renderPages(ulvetManifest.debugPages, 'UlvetHelloWorld', { name });

  expect(screen.getByRole('heading', { name: greeting })).toBeDefined();
});
