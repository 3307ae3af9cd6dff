/*
 * Renders `useVideo` against the simulated cloud, once with a set of videos and once while the
 * network is away. Both tests find 'walk' and 'squat' published, and wait for the hook's status or
 * value to change.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { mediaLibrary, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { createVideoSet, setClient, useVideo } from './index';

const { network } = simulatedPhone;
const service = simulatedCloud.service('mediaMetadata');

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
  for (const id of ['walk', 'squat']) {
    mediaLibrary.publish(id, { JWPlayer: { id, location: `https://host/${id}` } });
  }
});

test('the first video of a set brings the others', async () => {
  const set = createVideoSet(() => ['walk', 'squat', 'unknown']);
  const show = (id: string) => renderHook(() => useVideo(id, set)).result;
  // 'unknown' is in the set but was never published, so its hook ends in an error although the set
  // itself has loaded.
  const shown = [show('walk'), show('unknown')];
  await waitFor(() =>
    expect(shown.map(({ current }) => current.status)).toEqual(['success', 'error']),
  );

  const next = show('squat');
  await waitFor(() => expect(next.current.value?.location).toBe('https://host/squat'));
  // The one request for the set has served all three hooks.
  expect(service.requests()).toHaveLength(1);
});

test('a video that the network has kept away comes with it', async () => {
  network.goOffline();
  const { result } = renderHook(() => useVideo('walk'));
  await waitFor(() => expect(result.current.status).toBe('error'));
  // Nothing renders the hook again or asks anew here, so the return of the network alone must
  // start the repeat.
  act(network.goOnline);
  await waitFor(() => expect(result.current.value?.location).toBe('https://host/walk'));
});
