import { DateTime, Settings } from 'luxon';
import { expect, onTestFinished, test, vi } from 'vitest';

import { simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { connectedPhone } from './connectedPhone';
import { NativeAppState } from './modules/appState';
import { BuildConfiguration } from './modules/buildConfiguration';
import { followPhoneTimeZone } from './modules/clock';
import { NativeNetwork, onNetworkChange } from './modules/network';
import { hasNativeModule, nativeModule, NativeModuleMissingError } from './nativeModule';

const { appState, clock, network } = simulatedPhone;

test('a module that the phone lacks fails by name when it is used, and not before', async () => {
  const Teleporter = await Promise.resolve(nativeModule<{ beam(): void }>('Teleporter'));

  expect(() => Teleporter.beam()).toThrow(new NativeModuleMissingError('Teleporter'));
  expect(['Teleporter', 'Network'].map(hasNativeModule)).toEqual([false, true]);
});

test("constants are the phone's of the moment", () => {
  expect(BuildConfiguration.settings).toMatchObject(simulatedSettings);
  expect(NativeAppState.currentState).toBe('active');

  appState.set('background');

  expect(NativeAppState.currentState).toBe('background');
});

test('a listener hears events until it stops listening', async () => {
  const listener = vi.fn<() => void>();
  const stopListening = onNetworkChange(listener);

  network.goOffline();
  const offline = await NativeNetwork.getStatus();
  stopListening();
  network.goOnline();

  expect(offline).toEqual({ type: 'none', isInternetReachable: false });
  expect(listener).toHaveBeenCalledExactlyOnceWith(offline);
});

test.each([
  ['null', { type: 'wifi', generation: null, isInternetReachable: true }],
  ['missing', { type: 'wifi', isInternetReachable: true }],
])('what an event can do without may be %s', (_, status) => {
  const listener = vi.fn<(heard: object) => void>();
  onTestFinished(onNetworkChange(listener));

  simulatedPhone.sendEvent('Network', 'change', status);

  expect(listener.mock.calls[0]?.[0]).toEqual({ type: 'wifi', isInternetReachable: true });
});

test('a malformed event is dropped, and reported without its values', () => {
  const listener = vi.fn<() => void>();
  onTestFinished(onNetworkChange(listener));

  simulatedPhone.sendEvent('Network', 'change', { type: 'wifi', isInternetReachable: 'private' });

  expect(listener).not.toHaveBeenCalled();
  expect(simulatedPhone.log.messages({ level: 'warn' })).toEqual([
    "Dropped the event Network.change: its isInternetReachable can't be read.",
  ]);
});

test.each([
  ['GMT+03:00', 'Etc/GMT-3, +03:00'],
  ['GMT-0500', 'Etc/GMT+5, -05:00'],
  ['GMT+05:30', 'UTC+5:30, +05:30'],
])('a phone whose zone has no name but "%s" is in "%s"', (timeZone, zone) => {
  vi.spyOn(connectedPhone, 'findModule').mockReturnValue({ timeZone });
  followPhoneTimeZone();
  expect(DateTime.now().toFormat('z, ZZ')).toBe(zone);
});

test("the phone's time zone is followed at the start and on each return to the foreground", () => {
  // The tests' set-up makes luxon follow the phone, so that's undone before each test.
  Settings.defaultZone = 'utc';
  followPhoneTimeZone();
  expect(DateTime.now().zoneName).toBe('Europe/Berlin');

  appState.set('background');
  clock.setTimeZone('Asia/Tokyo');
  Settings.defaultZone = 'utc';
  appState.set('active');

  expect(DateTime.now().zoneName).toBe('Asia/Tokyo');
});
