/*
 * Drives the simulated phone and checks what logging, build type, build settings, app state and
 * network helpers make of it. Each test changes the simulator's state, calls a helper, then
 * compares the result or the recorded log. Several assertions compare the whole log, so it has to
 * be empty when each test begins.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { sleep } from '../async/sleep';
import { isTimeBetweenAppStateChange, monotonicNow } from './appState';
import { BuildInfo } from './BuildInfo';
import { buildSettings, reportBuildSettings } from './buildSettings';
import { createLogger, Log } from './Log';
import { Network, onInternetReachable } from './Network';

const { appState, build, buildConfiguration, log, network } = simulatedPhone;

// Going offline comes after the first upload, so the second one rejects and adds no further entry
// to the uploads.
test('lines reach the log of the phone, which uploads them or says that it could not', async () => {
  Log.info('Sync', 'begun');
  createLogger('Band').error('lost');
  await Log.uploadLogs('session-1');
  network.goOffline();

  await expect(Log.uploadLogs()).rejects.toThrow('NETWORK_ERROR');
  expect(log.uploads()).toEqual(['session-1']);
  expect(log.lines()).toEqual([
    { level: 'info', tag: 'Sync', message: 'begun' },
    { level: 'error', tag: 'Band', message: 'lost' },
  ]);
});

// The type is set before the first line is logged. A store build drops the two lowest levels, so
// three of the five calls leave a line.
test.each([
  ['beta', ['verbose', 'debug', 'info', 'warn', 'error']],
  ['store', ['info', 'warn', 'error']],
] as const)('a %s build writes %j', (type, levels) => {
  build.setType(type);
  for (const level of ['verbose', 'debug', 'info', 'warn', 'error'] as const) Log[level]('Tag', '');

  expect(log.lines().map(({ level }) => level)).toEqual(levels);
});

test.each([
  ['debug', [true, false, false, false]],
  ['alpha', [false, true, false, false]],
  ['beta', [false, true, false, false]],
  ['store', [false, false, true, true]],
] as const)('a %s build: debug, pre-release, release, store are %j', (type, expected) => {
  // The functions are taken out before the type is set, so they have to work without `this` and
  // read the type when called.
  const { isDebugBuild, isPreReleaseBuild, isReleaseBuild, isStoreBuild } = BuildInfo;
  build.setType(type);

  expect([isDebugBuild(), isPreReleaseBuild(), isReleaseBuild(), isStoreBuild()]).toEqual(expected);
});

// A text given to `toThrow` matches any part of the message, so only the quoted name is fixed
// here, not the wording.
test('a setting that the build lacks fails by its name', () => {
  buildConfiguration.set('movementKey', '');
  buildConfiguration.set('surveyHost', undefined);

  expect(() => buildSettings.get('movementKey')).toThrow('"movementKey"');
  expect(() => buildSettings.get('surveyHost')).toThrow('"surveyHost"');
});

// A host loses its scheme and final slash but keeps a port. An endpoint gets https only if it has
// no scheme, so the plain http address stays as it is. The prefix of the deep links keeps both its
// slashes.
test.each([
  ['surveyHost', 'https://api.example.com/', 'api.example.com'],
  ['surveyHost', 'api.example.com:8443', 'api.example.com:8443'],
  ['gatingEndpoint', 'api.example.com/v1', 'https://api.example.com/v1'],
  ['gatingEndpoint', 'https://api.example.com/v1/', 'https://api.example.com/v1'],
  ['presentationLocalEndpoint', 'http://10.0.2.2:3000', 'http://10.0.2.2:3000'],
  ['deepLinksUriPrefix', 'orvel://', 'orvel://'],
] as const)('%s may be given as "%s"', (name, given, expected) => {
  buildConfiguration.set(name, given);
  expect(buildSettings.get(name)).toBe(expected);
});

test('what a build lacks or has in a wrong form is named at once', () => {
  // The log grows across the reports, so this reads it anew each time. The last list holds two
  // messages from the second report and two from the third.
  const named = () => log.messages({ tag: 'BuildSettings' });
  reportBuildSettings();
  expect(named()).toEqual([]);

  buildConfiguration.set('movementKey', undefined);
  buildConfiguration.set('legalNoticesFile', undefined); // Only iOS asks for it.
  buildConfiguration.set('presentationGammaEndpoint', undefined);
  buildConfiguration.set('surveyHost', 'example.com/survey');
  reportBuildSettings();
  // A store build doesn't need `presentationGammaEndpoint`, so the third report names only
  // `movementKey` as lacking.
  build.setType('store');
  reportBuildSettings();

  const form = 'Not a host alone: surveyHost.';
  expect(named()).toEqual([
    'This build has no movementKey, presentationGammaEndpoint.',
    form,
    'This build has no movementKey.',
    form,
  ]);
});

test('a span knows of a trip to the background within it, and of no other', async () => {
  const start = monotonicNow();
  appState.set('background');
  appState.set('active');
  // The pause puts `later` clearly after the change. Without it, both could fall on the same
  // instant, and the second span would seem to contain the trip.
  await sleep(2);
  const later = monotonicNow();

  expect(isTimeBetweenAppStateChange(start, later)).toBe(true);
  expect(isTimeBetweenAppStateChange(later, monotonicNow())).toBe(false);
  expect(isTimeBetweenAppStateChange(start - 10, start - 1)).toBe(false);
});

test('a listener hears each change once until it leaves, though another one throws', () => {
  const listener = vi.fn();
  const throwing = () => {
    throw new Error('careless');
  };
  // The throwing listener comes first, which shows that its error doesn't stop the next one. The
  // other is added twice, yet hears the change once, and leaving once is enough.
  for (const each of [throwing, listener, listener]) Network.subscribe(each);

  network.goOffline();
  for (const each of [throwing, listener]) Network.unsubscribe(each);
  network.goOnline();

  expect(listener.mock.calls).toEqual([[{ isInternetReachable: false, type: { name: 'none' } }]]);
  expect(log.messages({ level: 'error' })).toEqual(['A listener failed: Error: careless']);
});

test('`onInternetReachable` tells of each return, and not of a change of network', async () => {
  const callback = vi.fn();
  onTestFinished(onInternetReachable(callback));
  // Waits for a first status, so that the event below is a change from one reachable network to
  // another, which is no return.
  await Network.getNetworkStatus();

  simulatedPhone.sendEvent('Network', 'change', { type: 'cellular', isInternetReachable: true });
  expect(callback).not.toHaveBeenCalled();

  for (const change of [network.goOffline, network.goOnline, network.goOffline, network.goOnline])
    change();
  expect(callback).toHaveBeenCalledTimes(2);
});

test('a return that overtakes the first answer of the phone counts', () => {
  const callback = vi.fn();
  network.goOffline();
  onTestFinished(onInternetReachable(callback));

  // Nothing is awaited after the subscription, so this change arrives before the phone's first
  // answer can be handled.
  network.goOnline();

  expect(callback).toHaveBeenCalledOnce();
});
