import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { simulatedPhone } from '#simulator/phone';

import { askForCameraPermission, useCameraPermissions } from './cameraPermission';

const { appState, permissions } = simulatedPhone;

test('a refused camera is seen once the person comes back from the settings with it allowed', async () => {
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  const { result } = renderHook(useCameraPermissions, { wrapper: RivuzeStoreProvider });
  expect(result.current.permissionStatus).toBe('denied');

  permissions.set('camera', 'never_ask_again');
  await act(askForCameraPermission);
  expect(result.current.permissionStatus).toBe('blocked');

  act(() => appState.set('background'));
  permissions.set('camera', 'granted');
  act(() => appState.set('active'));
  await waitFor(() => expect(result.current.permissionStatus).toBe('granted'));
});
