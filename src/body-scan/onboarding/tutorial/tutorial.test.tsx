import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { setClient } from '#platform/media-metadata';
import { simulatedPhone } from '#simulator/phone';

import { useVbcVideo } from './videos';

const { network } = simulatedPhone;

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
});

test('the video of a lesson that was opened offline comes with the network', async () => {
  network.goOffline();
  const { result } = renderHook(() => useVbcVideo('TutorialHairMale'));
  await act(async () => {});
  act(network.goOnline);
  await waitFor(() => expect(result.current).toMatch(/^https/));
});

test('the first lesson brings the videos of the others', async () => {
  const { result, rerender } = renderHook(useVbcVideo, { initialProps: 'TutorialHairMale' });
  await waitFor(() => expect(result.current).toMatch(/^https/));
  const first = result.current;

  network.goOffline();
  rerender('TutorialPositionMale');
  await waitFor(() => expect(result.current).toMatch(/^https/));
  expect(result.current).not.toBe(first);
});
