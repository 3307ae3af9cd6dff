import { screen } from '@testing-library/react';

import { greetingOf } from '#simulator/people';

/** Waits for home and, with a name, until it greets that person. */
export async function seeHome(name?: string): Promise<void> {
  await screen.findByTestId('home-tab-bar');
  if (name) await screen.findByRole('heading', { name: greetingOf(name) });
}
