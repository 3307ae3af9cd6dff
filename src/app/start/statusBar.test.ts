import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { statusBar, systemBack } = simulatedPhone;

test('the status bar can be read on home, and on a dark page over it', async () => {
  simulatedPhone.reset({ paired: true });
  await startOnEmptyHome();
  await waitFor(() => expect(statusBar.isLight()).toBe(false));

  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  await waitFor(() => expect(statusBar.isLight()).toBe(true));
  act(() => systemBack.press());
  await waitFor(() => expect(statusBar.isLight()).toBe(false));
});
