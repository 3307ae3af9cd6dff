import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { setClient } from '#platform/media-metadata';
import { simulatedPhone } from '#simulator/phone';

import { useVbcVideo } from './videos';

const { network } = simulatedPhone;

test('the video of a lesson that was opened offline comes with the network', async () => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
  network.goOffline();
  const { result } = renderHook(() => useVbcVideo('TutorialHairMale'));
  await act(async () => {});
  act(network.goOnline);
  await waitFor(() => expect(result.current).toMatch(/^https/));
});
