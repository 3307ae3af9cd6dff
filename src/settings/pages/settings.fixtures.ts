import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';

import { seeHome, startOnEmptyHome } from '#simulator/testing';

export async function press(name: string | RegExp, role = 'button'): Promise<void> {
  await userEvent.click(await screen.findByRole(role, { name, busy: false }));
}

export async function openSettings(): Promise<void> {
  await startOnEmptyHome();
  await seeHome();
  await press('Settings', 'tab');
  await screen.findByTestId('notificationsSettingsButton');
}
