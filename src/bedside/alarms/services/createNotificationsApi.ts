import * as v from 'valibot';

import { toneRoutes, type AlarmTone } from '#bedside/contract';
import { connectTo, getAccountHeaders } from '#bedside/requests';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { readableItemsOf } from '#platform/utilities';

import type { NotificationsApi } from './AlarmServices';

const Tone: v.GenericSchema<unknown, AlarmTone> = v.object({
  id: v.string(),
  displayName: v.string(),
  sampleUrl: v.fallback(v.optional(v.string()), undefined),
});
const AvailableTones = v.object({ notificationSounds: readableItemsOf(Tone) });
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
