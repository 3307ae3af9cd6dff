import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { simulatedPhone } from '#simulator/phone';

import {
  askForCameraPermission,
  updateCameraPermission,
  useCameraPermissions,
} from './cameraPermission';

const { appState, permissions, platform } = simulatedPhone;

test.each(['android', 'ios'] as const)(
  'on %s a refusal holds until the settings allow the camera',
  async (name) => {
    platform.set(name);
    initializeStatumFromManifests({ aiwDomain: aiwManifest });
    const { result } = renderHook(useCameraPermissions, { wrapper: RivuzeStoreProvider });
    expect(result.current.permissionStatus).toBe('denied');

    permissions.set('camera', 'never_ask_again');
    await act(askForCameraPermission);
    await act(updateCameraPermission);
    expect(result.current.permissionStatus).toBe('blocked');

    act(() => appState.set('background'));
    permissions.set('camera', 'granted');
    act(() => appState.set('active'));
    await waitFor(() => expect(result.current.permissionStatus).toBe('granted'));
  },
);
