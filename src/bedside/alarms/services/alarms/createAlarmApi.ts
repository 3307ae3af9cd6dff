import { alarmRoutes, alarmServiceHeaders } from '#bedside/contract';
import { anyAnswer, connectTo } from '#bedside/requests';
import { Authentication } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import { extendAlarmTriggerWithTimeAndDate } from '../../times/alarmTimes';
import type { AlarmApi } from '../AlarmServices';
import { AlarmsApiError } from '../errors';
import { Alarm, AlarmList } from './alarmRecord';

export function createAlarmApi(serviceName: string): AlarmApi {
  const { decorateAsync } = createMetrics({
    serviceName,
    metrics: {
      getAlarms: DECORATED_METRICS,
      createAlarm: DECORATED_METRICS,
      updateAlarmConfiguration: DECORATED_METRICS,
      updateAlarmStatus: DECORATED_METRICS,
      deleteAlarm: DECORATED_METRICS,
    },
  });

  const ask = connectTo({
    host: 'alarms',
    async getHeaders() {
      const [token, personId] = await Promise.all([
        Authentication.getAccessToken(),
        Authentication.getCurrentPersonId(),
      ]);
      if (!personId) throw new AlarmsApiError('Nobody is signed in.', 'UNAUTHORIZED');
      return {
        [alarmServiceHeaders.token]: `Bearer ${token}`,
        [alarmServiceHeaders.personId]: personId,
      };
    },
    nameRefusal: (refusal) =>
      new AlarmsApiError(refusal.message, refusal.getReason('errorMessageCode')),
  });

  return {
    getAlarms: decorateAsync('getAlarms')(async ({ endpointId }) => {
      const { alarms } = await ask(alarmRoutes.getAlarms, { endpointId }, AlarmList);
      return alarms.map(extendAlarmTriggerWithTimeAndDate);
    }),

    createAlarm: decorateAsync('createAlarm')(async (body) =>
      extendAlarmTriggerWithTimeAndDate(await ask(alarmRoutes.createAlarm, {}, Alarm, { body })),
    ),

    updateAlarmConfiguration: decorateAsync('updateAlarmConfiguration')(async (alarmToken, body) =>
      extendAlarmTriggerWithTimeAndDate(
        await ask(alarmRoutes.updateAlarmConfiguration, { alarmToken }, Alarm, { body }),
      ),
    ),

    updateAlarmStatus: decorateAsync('updateAlarmStatus')(async (alarmToken, isOn) => {
      const body = { status: isOn ? 'ON' : 'OFF' };
      await ask(alarmRoutes.updateAlarmStatus, { alarmToken }, anyAnswer, { body });
    }),

    deleteAlarm: decorateAsync('deleteAlarm')(async (alarmToken) => {
      try {
        await ask(alarmRoutes.deleteAlarm, { alarmToken }, anyAnswer);
      } catch (failure) {
        // Somebody else has deleted the alarm, or an earlier attempt whose answer was lost.
        const isGone =
          failure instanceof AlarmsApiError && failure.errorMessageCode === 'NOT_FOUND';
        if (!isGone) throw failure;
      }
    }),
  };
}
