import { Subject } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  connectionStatusProvider,
  deviceErrorBannerGateway,
  initializeWifiConnectionStatusProvider,
  type ConnectionStatus,
  type DeviceErrorBanner,
} from '..';
import { startWithoutDevices } from '../devices.fixtures';
import { getWifiDeviceConnectionStatus } from './getWifiDeviceConnectionStatus';

const { devices, metrics, network } = simulatedPhone;
const { getConnectionStatus, registerConnectionStatusApi } = connectionStatusProvider;

beforeEach(startWithoutDevices);

test('a device follows the API that handles it, whichever of the two came first', () => {
  const reports = new Subject<ConnectionStatus>();
  const early = getConnectionStatus({ namespace: 'LAMP', identifier: '1' });
  const unhandled = getConnectionStatus({ namespace: 'SCALE', identifier: '1' });
  registerConnectionStatusApi({
    canHandle: ({ namespace }) => namespace === 'LAMP',
    getConnectionStatus: () => reports,
  });
  const late = getConnectionStatus({ namespace: 'LAMP', identifier: '2' });

  reports.next({ status: 'Connected' });

  const statuses = [early, late, unhandled].map(({ value }) => value.status);
  expect(statuses).toEqual(['Connected', 'Connected', 'Unknown']);
  expect(getConnectionStatus({ namespace: 'LAMP', identifier: '1' })).toBe(early);
  expect(late).not.toBe(early);
});

test('a banner is counted once, however many ask for it, and whatever its payload', () => {
  const lamp = { namespace: 'LAMP', identifier: '1' };
  const reports = new Subject<DeviceErrorBanner[]>();
  deviceErrorBannerGateway.registerImplementation({
    name: 'Lamps',
    canHandle: () => true,
    query: () => reports,
  });
  expect(deviceErrorBannerGateway.query(lamp).value).toEqual([]);
  const banners = deviceErrorBannerGateway.query({ ...lamp });

  const id = { name: 'BannerWidget', namespace: 'Settings', version: 0 };
  reports.next(['{', '{"key":"offline"}'].map((payload) => ({ ...id, payload })));

  expect(banners.value).toHaveLength(2);
  expect(metrics.values('errorEmitted.LAMP.offline', 'Count')).toEqual([1]);
});

test.each([
  ['OK', true, 'Connected'],
  ['UNREACHABLE', true, 'Disconnected'],
  ['SLEEPING', true, 'Unknown'],
  ['OK', false, 'PhoneOffline'],
])('the reachability %s, online: %s, gives %s', async (reachability, isOnline, status) => {
  const bedside = devices.add();
  devices.setReachability(reachability);
  if (!isOnline) network.goOffline();

  expect(await getWifiDeviceConnectionStatus(bedside)).toBe(status);
});

test('the bedside device is asked with each sync, once somebody cares about it', async () => {
  const syncs = new Subject<void>();
  initializeWifiConnectionStatusProvider((step) => syncs.subscribe(step));
  const bedside = devices.add();
  devices.setReachability('UNREACHABLE');
  syncs.next();

  const status = getConnectionStatus(bedside);
  expect(status.value).toEqual({ status: 'Connected' });
  syncs.next();

  await vi.waitFor(() => expect(status.value).toEqual({ status: 'Disconnected' }));
  expect(metrics.values('getWifiDeviceInformation', 'SuccessRate')).toEqual([1]);

  network.goOffline();
  await vi.waitFor(() => expect(status.value).toEqual({ status: 'PhoneOffline' }));
  network.goOnline();
  await vi.waitFor(() => expect(status.value).toEqual({ status: 'Disconnected' }));
});
