import { expect, onTestFinished, test, vi } from 'vitest';

import {
  commonAccessorySetDeviceInformation,
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { NativeAuthentication } from '#native';
import { BuildInfo } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import {
  createEventLogger,
  registerAttributeGetter,
  sendAppDomainLogEvent,
  sendNotificationLogEvent,
  sendSyncToastLogEvent,
} from '../index';

const { analytics, log } = simulatedPhone;
const logEvent = createEventLogger();

const BAND = {
  name: 'Band',
  serialNumber: 'BAND1',
  deviceType: 'BANDTYPE',
  batteryLevel: 80,
  batteryScale: 100,
  batteryStatus: 'DISCHARGING',
  devicePresence: 'ACTIVE',
} as const;

function register(getter: Parameters<typeof registerAttributeGetter>[0]) {
  onTestFinished(registerAttributeGetter(getter));
}

test('before the store and signed out, an event goes with what is known', async () => {
  const run = await launch(() => import('../index'));
  await run.createEventLogger()({ name: 'opened' });

  expect(analytics.events()).toEqual([
    {
      name: 'opened',
      attributes: {
        appDsn: BuildInfo.getDeviceSerialNumber(),
        appVersion: '1.0.0',
        appBuildType: 'debug',
        appBuildNumber: '100',
        deviceDSN: '',
      },
      metrics: {},
    },
  ]);
  expect(log.lines()).toMatchObject([{ level: 'error', tag: 'AnalyticsDefaultAttribute' }]);
});

test('an event names the account and the band', async () => {
  simulatedPhone.authentication.signIn();
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  dispatch(commonAccessorySetDeviceInformation(BAND));

  await logEvent('opened', { source: 'card' }, { score: 82 });

  const directedId = await NativeAuthentication.getDirectedId();
  expect(analytics.events()).toMatchObject([
    { attributes: { source: 'card', deviceDSN: 'BAND1', directedId }, metrics: { score: 82 } },
  ]);
});

test('own attributes win over registered ones, and those over the fixed ones', async () => {
  simulatedPhone.authentication.signIn();
  register(async () => ({ appVersion: 'registered', directedId: 'registered' }));
  register(() => ({ network_type: 'wifi' }));

  await logEvent({ name: 'opened', attributes: { appVersion: 'own', network_type: undefined } });

  expect(analytics.events()[0]?.attributes).toMatchObject({
    appVersion: 'own',
    directedId: 'registered',
    network_type: 'wifi',
  });
});

test('a getter that fails costs only its own attributes', async () => {
  register(() => Promise.reject(new Error('Broken')));
  register(() => ({ network_type: 'wifi' }));

  await logEvent('opened');

  expect(analytics.events()).toMatchObject([{ attributes: { network_type: 'wifi' } }]);
});

test('the ready-made events carry their fields, and no others', async () => {
  const toast = { notificationType: 'TOAST', notificationAction: 'PRESSED' } as const;
  const withText = { ...toast, notificationDomain: 'Sleep', text: 'You slept 4 hours' };

  sendNotificationLogEvent(withText);
  sendSyncToastLogEvent({ toastType: 'BAND_DISCONNECTED', toastAction: 'SHOWN' });
  sendAppDomainLogEvent('help_opened');
  await vi.waitUntil(() => analytics.events().length === 3);

  expect(analytics.events()).toMatchObject([
    { name: 'notification', attributes: { ...toast, notificationDomain: 'Sleep' } },
    { name: 'sync_toast', attributes: { toastType: 'BAND_DISCONNECTED', toastAction: 'SHOWN' } },
    { name: 'help_opened', metrics: {} },
  ]);
  const sent = Object.keys(analytics.events()[0]?.attributes ?? {});
  expect(sent).not.toContain('text');
  expect(sent).not.toContain('notificationCategory');
});
