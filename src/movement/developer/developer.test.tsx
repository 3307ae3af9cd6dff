import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedMovement, storedObjects } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { clientConfigParams } from '../base/configuration';
import { getDebugSettings } from '../base/debugFlags';
import { braskManifest } from '../manifest';
import { startMovementStore } from '../movement.fixtures';

const { build, camera, files, permissions, platform } = simulatedPhone;

beforeEach(async () => {
  await startMovementStore();
  build.setType('debug');
  permissions.set('camera', 'granted');
});

const open = (page: keyof typeof braskManifest.debugPages) =>
  renderPages(braskManifest.debugPages, page, undefined, { keepsStore: true });

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

test.each(['ios', 'android'] as const)('%s: what is filmed can be uploaded', async (system) => {
  platform.set(system);
  const { unmount } = await open('CameraWithUploaderPage');
  await press('Show the camera');
  await vi.waitFor(() => expect(camera.status()).toBe('on'));
  await press('Record');
  await press('Stop');
  await press('Upload');
  await screen.findByText(/^Uploaded to/);
  expect(storedObjects().map(({ key }) => key.split('/').at(-1))).toContain('clip.mp4');
  expect(files.paths('/documents/personFiles')).toEqual([]);

  await press('Record');
  await screen.findByRole('button', { name: 'Stop' });
  unmount();
  await vi.waitFor(() => {
    expect([camera.status(), files.paths('/documents/personFiles')]).toEqual(['off', []]);
  });
});

test('a test file goes up in chunks, and an upload that fails says why', async () => {
  await open('ChunkUploadingTestPage');
  await press('Upload a test file');
  await screen.findByText(/^Uploaded to/);
  expect(storedObjects().filter(({ key }) => /\/\d$/.test(key))).toHaveLength(4);

  simulatedMovement.loseStorageKey();
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await press('Upload a test file');
  // The upload is repeated many times before it fails.
  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
  await screen.findByText(/^Upload: /);
  expect(files.paths('/documents/movementUploadTest')).toEqual([]);
});

test('the poll page tells whether it sees a person', async () => {
  await open('PersonDetectionConfigPage');
  fireEvent.click(screen.getByRole('radio', { name: 'Every 250 ms' }));
  await press('Look for a person');
  await press('Start');
  await screen.findByText('IN');
  simulatedPhone.person.stand('gone');
  await screen.findByText('OUT');
  await press('Stop');
  await screen.findByText('NO');
  await vi.waitFor(() => expect(camera.status()).toBe('off'));
});

test('an endpoint holds at once, and goes again', async () => {
  const own = clientConfigParams.braskDomain;
  await open('EndpointsConfigPage');
  await press('Gamma');
  await screen.findByText(/no setting "movementHostGamma"/);

  fireEvent.change(screen.getByLabelText('Domain'), { target: { value: 'gamma.test/prod' } });
  await press('Use these');
  await screen.findByText(/needs both/);
  fireEvent.change(screen.getByLabelText('API key'), { target: { value: 'key' } });
  await press('Use these');
  await screen.findByText('Movement asks gamma.test/prod');
  await press('Default');
  await screen.findByText(`Movement asks ${own}`);
  expect(getDebugSettings().endpoint).toBeUndefined();
});

test('flags are kept, and the pieces are drawn', async () => {
  const { unmount } = await open('BraskDebugFlagsPage');
  fireEvent.click(screen.getByRole('switch', { name: /^override_ftue/i }));
  await screen.findByText('Storing: done');
  expect(getDebugSettings().flags).toEqual(['OVERRIDE_FTUE_AS_TRUE']);
  unmount();
  await open('BraskUxWipPage');
  screen.getByText('64');
  screen.getByText('mock reccomendations');
});
