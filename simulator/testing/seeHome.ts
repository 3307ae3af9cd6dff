import { screen } from '@testing-library/react';

import { greetingOf } from '#simulator/people';

/** Waits for home. With a name, it also waits for the greeting to that person. */
export async function seeHome(name?: string): Promise<void> {
  await screen.findByTestId('home-tab-bar');
  if (name) await screen.findByRole('heading', { name: greetingOf(name) });
}
