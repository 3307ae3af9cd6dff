import { screen } from '@testing-library/react';

import { greetingOf } from '#simulator/people';

/** A first start loads nearly all code, which a busy machine takes longer for than for any page. */
const START_PATIENCE = { timeout: 60_000 };

/** Waits for home and, with a name, until it greets that person. */
export async function seeHome(name?: string): Promise<void> {
  await screen.findByTestId('home-tab-bar', {}, START_PATIENCE);
  if (name) await screen.findByRole('heading', { name: greetingOf(name) });
}
