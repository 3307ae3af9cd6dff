/*
 * Renders two shared parts through the index of the folder and checks the choices they make: which
 * handler a closed sheet calls, and when the descriptors form a sentence.
 */
import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import {
  createButtonConfig,
  EMOTION_DESCRIPTORS_TEST_ID,
  EmotionDescriptors,
  ToneGenericDoubleStackBottomSheet,
} from '.';

test('closing a sheet cancels, unless it has an answer of its own', async () => {
  const [cancel, close] = [vi.fn(), vi.fn()];
  // Builds the same sheet with or without a close handler, so that the two renderings differ in
  // nothing else that the test looks at.
  const sheet = (onCloseTouch?: () => void) => (
    <ToneGenericDoubleStackBottomSheet
      visible
      headerTitle="Sure?"
      onCloseTouch={onCloseTouch}
      confirmButtonConfig={createButtonConfig('Yes', vi.fn(), 'yes')}
      cancelButtonConfig={createButtonConfig('No', cancel, 'no')}
    />
  );
  const { rerender } = render(sheet());
  await userEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(cancel).toHaveBeenCalledOnce();

  rerender(sheet(close));
  await userEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(close).toHaveBeenCalledOnce();
  // The count still includes the first close, so staying at one proves that the second close
  // didn't cancel as well.
  expect(cancel).toHaveBeenCalledOnce();
});

test('three words make a sentence, and any other number makes none', () => {
  const { rerender } = render(
    <EmotionDescriptors
      emotionDescriptors={['glad', 'kind', 'calm']}
      dateFormatType="historical"
    />,
  );
  expect(screen.getByTestId(EMOTION_DESCRIPTORS_TEST_ID).textContent).toBe(
    'You sounded glad, kind and calm.',
  );

  // Two words stand for the wrong number here. The new props replace the sentence in the same
  // mounted component.
  rerender(<EmotionDescriptors emotionDescriptors={['glad', 'kind']} dateFormatType="current" />);
  expect(screen.getByText('--')).toBeTruthy();
});
