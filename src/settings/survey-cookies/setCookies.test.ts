import { expect, test } from 'vitest';

import { OrvelDevice3Type } from '#connectivity/devices';
import { simulatedPhone } from '#simulator/phone';

import { getSurveyHost, setCookies } from '.';

const { platform, steps, webCookies } = simulatedPhone;

test.each([
  ['android', 'NativeWebViewManager'],
  ['ios', 'PallikCookieManager'],
] as const)(
  'on %s the cookies name the device, and are emptied without one',
  async (name, other) => {
    platform.set(name);
    steps.refuse(`${other}.setAccessoryCookies`);
    const host = getSurveyHost();

    await setCookies(host, { namespace: OrvelDevice3Type, identifier: 'B-1' });
    expect(webCookies.of(host)).toEqual({
      serialNumber: 'B-1',
      deviceTypeId: OrvelDevice3Type,
      deviceName: 'orvel_device_3',
    });

    await setCookies(host);
    expect(webCookies.of(host)).toEqual({ serialNumber: '', deviceTypeId: '', deviceName: '' });
  },
);
