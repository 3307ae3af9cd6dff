/*
 * Takes the PIN workflow through a cancelled dialog, a right PIN and the completion on the
 * simulated phone.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { createWorkflow } from './createWorkflow';

const { pinDialog } = simulatedPhone;

async function answerDialog(answer: 'right' | 'cancel') {
  await userEvent.click(await screen.findByRole('button', { name: 'Next' }));
  await waitFor(() => expect(pinDialog.isOpen()).toBe(true));
  await act(async () => pinDialog.answer(answer));
}

test('only the PIN leads to the check mark, after which the workflow completes once', async () => {
  // The fake clock also moves along with real time, as the waiting queries depend on timers.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ signedIn: true });
  const onComplete = vi.fn<(name: string) => void>();
  const screenOfWorkflow = createWorkflow({ onComplete }).getNavigator();
  await renderPages({ PinSetupWorkflow: { screen: screenOfWorkflow } }, 'PinSetupWorkflow');

  // Cancelling keeps the first page open, so the next call can find its button again.
  await answerDialog('cancel');
  expect(screen.queryByText('Verified')).toBeNull();
  await answerDialog('right');
  await screen.findByTestId('checkmarkContainer');
  expect(onComplete).not.toHaveBeenCalled();

  // The page completes after 2350 ms, so 5000 ms leaves time for a second call to show up.
  await act(() => vi.advanceTimersByTimeAsync(5000));
  screen.getByTestId('spinnerContainer');
  expect(onComplete.mock.calls).toEqual([['PinSetupWorkflow', {}]]);
});
