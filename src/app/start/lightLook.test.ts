import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { startOnEmptyHome } from '#simulator/testing';

test('on home, the status bar can be read', async () => {
  simulatedPhone.reset({ onboarded: true });
  await startOnEmptyHome();
  await waitFor(() => expect(simulatedPhone.statusBar.isLight()).toBe(false));
});
