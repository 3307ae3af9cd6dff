import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { ulvetManifest } from '../manifest';

const UlvetHelloWorld = ulvetManifest.debugPages.UlvetHelloWorld.screen;

test.each([
  { name: 'Maya', greeting: 'Hello user, Maya' },
  { name: undefined, greeting: 'Hello user,' },
])('greets with "$greeting"', async ({ name, greeting }) => {
  render(<UlvetHelloWorld name={name} />);

  expect(await screen.findByRole('heading', { name: greeting })).toBeDefined();
});
