import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { mediaLibrary, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { setClient, useVideo } from './index';

const { network } = simulatedPhone;
const service = simulatedCloud.service('mediaMetadata');

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
  for (const id of ['walk', 'squat']) {
    mediaLibrary.publish(id, { JWPlayer: { id, location: `https://host/${id}` } });
  }
});

test('videos that are shown side by side are found by one request', async () => {
  const useAll = () => ['walk', 'squat', 'unknown'].map(useVideo);
  const { result } = renderHook(useAll);
  await waitFor(() =>
    expect(result.current.map((video) => video?.status)).toEqual(['success', 'success', 'error']),
  );
  expect(result.current[1]?.value?.location).toBe('https://host/squat');
  expect(service.requests()).toHaveLength(1);
});

test('a video that the network has kept away comes with it', async () => {
  network.goOffline();
  const { result } = renderHook(() => useVideo('walk'));
  await waitFor(() => expect(result.current.status).toBe('error'));
  act(network.goOnline);
  await waitFor(() => expect(result.current.value?.location).toBe('https://host/walk'));
});
