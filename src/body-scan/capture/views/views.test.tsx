import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { getTrackingId } from '../../common';
import {
  ComputationFailureError,
  CountdownView,
  OcclusionError,
  PhonePlacementError,
  TimeoutError,
} from './index';

const { analytics } = simulatedPhone;

beforeEach(() => analytics.clear());

test.each([
  [3, '3', 'twirl-countdown-3'],
  [1, '1', 'twirl-countdown-1'],
  [0, '1', 'twirl-countdown-1'],
  [-2, '1', 'twirl-countdown-1'],
  [5, '5', null],
])('with %i seconds left, the countdown shows %s', (seconds, shown, testId) => {
  render(<CountdownView countdownSeconds={seconds} />);
  expect(screen.getByText(shown).getAttribute('data-testid')).toBe(testId);
});

test.each([
  ['cloud_computation', ComputationFailureError],
  ['phone_placement', OcclusionError],
  ['phone_placement', PhonePlacementError],
])('an error of type "%s" ends in another try, however its sheet is left', async (type, Sheet) => {
  const vbcTrackingSession = getTrackingId('session');
  const tryAgain = vi.fn<() => void>();
  render(<Sheet tryAgain={tryAgain} />);

  fireEvent.click(await screen.findByText('Try again'));
  fireEvent.click(screen.getByTestId('bottom-sheet-backdrop'));
  expect(tryAgain).toHaveBeenCalledTimes(2);
  await waitFor(() =>
    expect(analytics.events('vbc_capture_error')).toMatchObject([
      { attributes: { errorType: type, vbcTrackingSession } },
    ]),
  );
});

test('after a time-out the person tries again, reads the instructions or goes back', async () => {
  const tryAgain = vi.fn<() => void>();
  const reviewSetup = vi.fn<() => void>();
  const Page = () => <TimeoutError tryAgain={tryAgain} reviewSetup={reviewSetup} />;
  const { pageNames } = await renderPages({ Page: { screen: Page } }, 'Page', undefined, {
    beneath: ['Hub'],
  });

  fireEvent.click(screen.getByTestId('timeoutErrorTryAgain'));
  fireEvent.click(screen.getByTestId('timeoutErrorReviewInstructions'));
  expect([tryAgain.mock.calls.length, reviewSetup.mock.calls.length]).toEqual([1, 1]);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => expect(pageNames()).toEqual(['Hub']));
});
