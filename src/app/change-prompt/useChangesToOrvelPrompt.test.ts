import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { sleep } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { useChangesToOrvelPrompt } from './useChangesToOrvelPrompt';

test('the prompt shows until it has once been dismissed', async () => {
  const first = renderHook(useChangesToOrvelPrompt).result;
  await waitFor(() => expect(first.current.isVisible).toBe(true));

  act(() => first.current.dismiss());
  expect(first.current.isVisible).toBe(false);
  await waitFor(() =>
    expect(simulatedPhone.storage.get('ChangesToOrvelPrompt:hasBeenPrompted')).toBe('true'),
  );

  const second = renderHook(useChangesToOrvelPrompt).result;
  await act(() => sleep(20));
  expect(second.current.isVisible).toBe(false);
});
