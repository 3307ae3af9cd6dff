/*
 * Renders the failure sheet with a message and then with an empty one, and checks its text and its
 * button.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { APIFailureBottomSheet } from './APIFailureBottomSheet';

afterEach(cleanup);

test('a failure without more to say shows its title alone', () => {
  const onClose = vi.fn();
  const sheet = { title: "You're offline", bottomButtonTitle: 'Got it', onClose };
  const { rerender } = render(<APIFailureBottomSheet {...sheet} errorMessage="Try again." />);
  expect(screen.getByText('Try again.')).toBeTruthy();

  rerender(<APIFailureBottomSheet {...sheet} errorMessage="" />);
  // The whole text is compared, with title and button joined, so any text shown for the empty
  // message would fail.
  expect(screen.getByRole('dialog').textContent).toBe("You're offlineGot it");
  fireEvent.click(screen.getByRole('button', { name: 'Got it' }));
  expect(onClose).toHaveBeenCalledOnce();
});
