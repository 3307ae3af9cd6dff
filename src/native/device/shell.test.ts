import { DeviceEventEmitter, NativeModules } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { listenToShell } from './listenToShell';
import { logUnhandledRejections } from './logUnhandledRejections';
import { findShellModule } from './shellModules';

const write = vi.fn<(level: string, tag: string, message: string) => void>();

beforeEach(() => {
  write.mockClear();
  Object.assign(NativeModules, { Log: { write } });
});

test.for([
  { form: 'plain properties', module: { buildNumber: '7' } },
  { form: 'getConstants()', module: { getConstants: () => ({ buildNumber: '7' }) } },
])('a module with its constants as $form reads the same', ({ form, module }) => {
  Object.assign(NativeModules, { [form]: { ...module, beep: () => 'beep' } });

  const found = Object(findShellModule(form));

  expect(found.buildNumber).toBe('7');
  expect(found.beep()).toBe('beep');
  expect(found.serialNumber).toBeUndefined();
});

test('an iPhone that answers nothing answers null, as Android does', async () => {
  const getCurrentPersonId = async () => undefined;
  Object.assign(NativeModules, { Authentication: { getCurrentPersonId } });

  expect(await Object(findShellModule('Authentication')).getCurrentPersonId()).toBeNull();
});

test('a shell that lacks a module may still send its events, and the log names it', () => {
  const listener = vi.fn<() => void>();
  expect(findShellModule('Teleporter')).toBeUndefined();
  const stopListening = listenToShell('Teleporter', 'Arrived', listener);
  DeviceEventEmitter.emit('Arrived', 'here');
  stopListening();
  DeviceEventEmitter.emit('Arrived', 'there');
  expect(listener).toHaveBeenCalledExactlyOnceWith('here');

  expect(write).toHaveBeenCalledExactlyOnceWith(
    'error',
    'NativeEvent',
    expect.stringContaining('"Teleporter"'),
  );
});

test('a release logs each rejection that nobody handles, with its stack', () => {
  let onUnhandled = (_id: number, _reason: unknown) => {};
  vi.stubGlobal('HermesInternal', {
    enablePromiseRejectionTracker: (options: { onUnhandled: typeof onUnhandled }) => {
      ({ onUnhandled } = options);
    },
  });
  logUnhandledRejections();

  onUnhandled(1, new TypeError('out of milk'));
  onUnhandled(2, 'plain text');

  expect(write.mock.calls).toEqual([
    ['error', 'UnhandledRejection', expect.stringMatching(/out of milk[^]*shell\.test/)],
    ['error', 'UnhandledRejection', 'plain text'],
  ]);
});
