import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';

import { openPage, startOnEmptyHome } from '#simulator/testing';

export async function open(page: string): Promise<void> {
  await startOnEmptyHome();
  await openPage(page);
}

export async function fill(label: string, text: string): Promise<void> {
  await userEvent.clear(await screen.findByRole('textbox', { name: label }));
  if (text) await userEvent.paste(text);
}

/** Finds a line that consists of several texts. */
export const findLine = (line: string) =>
  screen.findAllByText((_, element) => element?.textContent === line);
