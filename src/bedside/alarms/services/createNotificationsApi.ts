import * as v from 'valibot';

import { toneRoutes } from '#bedside/contract';
import { connectTo, getAccountHeaders } from '#bedside/requests';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { readableItemsOf } from '#platform/utilities';

import { Tone } from './alarms/alarmRecord';
import type { NotificationsApi } from './AlarmServices';

const AvailableTones = v.object({ notificationSounds: readableItemsOf('alarm sounds', Tone) });
const DefaultTone = v.object({ defaultNotificationSound: v.nullish(Tone) });

const ask = connectTo({ host: 'sayra', getHeaders: getAccountHeaders });

export function createNotificationsApi(serviceName: string): NotificationsApi {
  const notificationMetrics = createMetrics({
    serviceName,
    metrics: { getAvailableTones: DECORATED_METRICS, getDefaultTone: DECORATED_METRICS },
  });

  const getAvailableTones: NotificationsApi['getAvailableTones'] = async (
    deviceSerialNumber,
    deviceType,
  ) => {
    const query = { deviceSerialNumber, deviceType, softwareVersion: '0' };
    const answer = await ask(toneRoutes.getAvailableTones, {}, AvailableTones, { query });
    return answer.notificationSounds;
  };

  const getDefaultTone: NotificationsApi['getDefaultTone'] = async (
    deviceSerialNumber,
    deviceType,
  ) => {
    const query = { deviceSerialNumber, deviceType, notificationType: 'ALARM' };
    const answer = await ask(toneRoutes.getDefaultTone, {}, DefaultTone, { query });
    return answer.defaultNotificationSound ?? undefined;
  };

  return {
    getAvailableTones: notificationMetrics.decorateAsync('getAvailableTones')(getAvailableTones),
    getDefaultTone: notificationMetrics.decorateAsync('getDefaultTone')(getDefaultTone),
  };
}
