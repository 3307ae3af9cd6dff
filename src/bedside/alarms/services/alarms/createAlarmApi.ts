import { alarmRoutes, alarmServiceHeaders, type AlarmRecord } from '#bedside/contract';
import { connectTo, nothing, TIME_LIMIT_MS } from '#bedside/requests';
import { Authentication, PersonChangedError } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createLogger, describeError, ONE_SECOND_MS } from '#platform/utilities';

import { extendAlarmTriggerWithTimeAndDate } from '../../times/alarmTimes';
import type { AlarmApi } from '../AlarmServices';
import { AlarmsApiError } from '../errors';
import { Alarm, AlarmList } from './alarmRecord';
import { isMadeFrom } from './isMadeFrom';

/** What is left of a change's time is for a look at what has become of it. */
const CHANGE = { limitMs: 10 * ONE_SECOND_MS };
const LOOK = { limitMs: TIME_LIMIT_MS - CHANGE.limitMs };

const log = createLogger('AlarmApi');

const hasCode = (error: unknown, code: string) =>
  error instanceof AlarmsApiError && error.errorMessageCode === code;

/** The service has said no, and has done nothing. */
const isRefused = (error: unknown) =>
  error instanceof AlarmsApiError &&
  error.errorMessageCode !== undefined &&
  error.errorMessageCode !== 'INTERNAL_SERVER_ERROR';

// All clients share these: an alarm that one has listed is changed through another.

/** By an alarm's token, the device that it rings on. */
const endpointIds = new Map<string, string>();
/** New alarms of which nobody knows whether the service has taken them. */
const unsettled = new Set<string>();

export function createAlarmApi(serviceName: string): AlarmApi {
  const alarmMetrics = createMetrics({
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

  async function list(endpointId: string, details = {}): Promise<readonly AlarmRecord[]> {
    const { alarms } = await ask(alarmRoutes.getAlarms, { endpointId }, AlarmList, details);
    for (const { alarmToken } of alarms) endpointIds.set(alarmToken, endpointId);
    return alarms;
  }

  /**
   * A change without an answer may have been made. `settle` reads in the device's list what has
   * become of it, and answers nothing if it wasn't made.
   */
  async function change<Result>(
    make: () => Promise<Result>,
    endpointId: string | undefined,
    settle: (alarms: readonly AlarmRecord[]) => Result | undefined,
  ): Promise<Result> {
    try {
      return await make();
    } catch (failure) {
      const isSettled = isRefused(failure) || failure instanceof PersonChangedError;
      if (isSettled || endpointId === undefined) throw failure;

      log.warn(`Looking what has become of a change: ${describeError(failure)}`);
      const alarms = await list(endpointId, LOOK).catch(() => {
        throw failure;
      });
      const result = settle(alarms);
      if (result === undefined) throw failure;
      return result;
    }
  }

  /** The alarm, which may have been deleted meanwhile. */
  function find(alarms: readonly AlarmRecord[], alarmToken: string): AlarmRecord {
    const alarm = alarms.find((one) => one.alarmToken === alarmToken);
    if (!alarm) throw new AlarmsApiError('The alarm has been deleted.', 'NOT_FOUND');
    return alarm;
  }

  const getAlarms: AlarmApi['getAlarms'] = async ({ endpointId }) =>
    (await list(endpointId)).map(extendAlarmTriggerWithTimeAndDate);

  const createAlarm: AlarmApi['createAlarm'] = async (body) => {
    const { endpointId } = body;
    const request = JSON.stringify(body);
    const findMade = (alarms: readonly AlarmRecord[]) =>
      alarms.find((alarm) => alarm.status === 'ON' && isMadeFrom(alarm, body));

    // "Try again" must neither make a second alarm, nor be refused for the first.
    const earlier = unsettled.has(request) ? findMade(await list(endpointId, LOOK)) : undefined;
    const create = () => ask(alarmRoutes.createAlarm, {}, Alarm, { body, ...CHANGE });
    const alarm =
      earlier ??
      (await change(create, endpointId, findMade).catch((failure: unknown) => {
        if (!isRefused(failure)) unsettled.add(request);
        throw failure;
      }));
    unsettled.delete(request);
    endpointIds.set(alarm.alarmToken, endpointId);
    return extendAlarmTriggerWithTimeAndDate(alarm);
  };

  const updateAlarmConfiguration: AlarmApi['updateAlarmConfiguration'] = async (
    alarmToken,
    body,
  ) => {
    const route = alarmRoutes.updateAlarmConfiguration;
    const alarm = await change(
      () => ask(route, { alarmToken }, Alarm, { body, ...CHANGE }),
      endpointIds.get(alarmToken),
      (alarms) => {
        const found = find(alarms, alarmToken);
        return isMadeFrom(found, body) ? found : undefined;
      },
    );
    return extendAlarmTriggerWithTimeAndDate(alarm);
  };

  const updateAlarmStatus: AlarmApi['updateAlarmStatus'] = async (alarmToken, isOn) => {
    const status = isOn ? 'ON' : 'OFF';
    const route = alarmRoutes.updateAlarmStatus;
    const alarm = await change(
      () => ask(route, { alarmToken }, Alarm, { body: { status }, ...CHANGE }),
      endpointIds.get(alarmToken),
      (alarms) => {
        const found = find(alarms, alarmToken);
        return found.status === status ? found : undefined;
      },
    );
    return extendAlarmTriggerWithTimeAndDate(alarm);
  };

  const deleteAlarm: AlarmApi['deleteAlarm'] = async (alarmToken) => {
    try {
      await change(
        () => ask(alarmRoutes.deleteAlarm, { alarmToken }, nothing, CHANGE),
        endpointIds.get(alarmToken),
        (alarms) => (alarms.some((one) => one.alarmToken === alarmToken) ? undefined : null),
      );
    } catch (failure) {
      // Somebody else has deleted it, or an earlier try whose answer was lost.
      if (!hasCode(failure, 'NOT_FOUND')) throw failure;
    }
  };

  return {
    getAlarms: alarmMetrics.decorateAsync('getAlarms')(getAlarms),
    createAlarm: alarmMetrics.decorateAsync('createAlarm')(createAlarm),
    updateAlarmConfiguration: alarmMetrics.decorateAsync('updateAlarmConfiguration')(
      updateAlarmConfiguration,
    ),
    updateAlarmStatus: alarmMetrics.decorateAsync('updateAlarmStatus')(updateAlarmStatus),
    deleteAlarm: alarmMetrics.decorateAsync('deleteAlarm')(deleteAlarm),
  };
}
