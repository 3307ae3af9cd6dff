import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { restartApplication, seeHome, startOnEmptyHome } from '#simulator/testing';

test('home is empty, and whole again after a restart', async () => {
  simulatedPhone.reset({ onboarded: true });
  await startOnEmptyHome();
  await seeHome();
  expect(screen.queryByTestId('home-page')).toBeNull();

  await restartApplication();
  await seeHome('Maya');
  expect(screen.getByTestId('home-page')).toBeDefined();
});
