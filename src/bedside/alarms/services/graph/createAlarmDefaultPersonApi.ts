/*
 * Reads which person a device's alarms belong to by default, and sets it to the person who is
 * signed in. Both operations go through `askGraph`, and `nameRefusal` turns its request errors
 * into this client's own error.
 */
import * as v from 'valibot';

import { graphOperations } from '#bedside/contract';
import { FetchApiError } from '#bedside/requests';
import { Authentication } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import type { AlarmDefaultPersonApi } from '../AlarmServices';
import { AlarmDefaultPersonApiError } from '../errors';
import { askGraph } from './askGraph';

const { getAlarmDefaultPerson, updateAlarmDefaultPerson } = graphOperations;

/**
 * A device without a default person is a valid answer, which the getter reports as undefined.
 */
const Answer = v.object({ alarmDefaultPerson: v.nullish(v.object({ personId: v.string() })) });

/**
 * Errors of other kinds pass through unchanged. The return type `never` lets `.catch` keep the
 * type of the successful answer.
 */
function nameRefusal(error: unknown): never {
  if (!(error instanceof FetchApiError)) throw error;
  throw new AlarmDefaultPersonApiError(error.message, error.getReason('errorMessageCode'));
}

export function createAlarmDefaultPersonApi(serviceName: string): AlarmDefaultPersonApi {
  const alarmDefaultPersonMetrics = createMetrics({
    serviceName,
    metrics: {
      getAlarmDefaultPerson: DECORATED_METRICS,
      updateAlarmDefaultPerson: DECORATED_METRICS,
    },
  });

  return {
    getAlarmDefaultPerson: alarmDefaultPersonMetrics.decorateAsync('getAlarmDefaultPerson')(
      async (deviceType, serialNumber) => {
        const { alarmDefaultPerson } = await askGraph(
          { query: getAlarmDefaultPerson },
          { deviceType, serialNumber },
          Answer,
        ).catch(nameRefusal);
        return alarmDefaultPerson?.personId;
      },
    ),

    updateAlarmDefaultPerson: alarmDefaultPersonMetrics.decorateAsync('updateAlarmDefaultPerson')(
      async (deviceType, serialNumber) => {
        const personId = await Authentication.getCurrentPersonId();
        // This is thrown before any request is sent, with a code in the same field as a refusal by
        // the service, so callers can handle both alike.
        if (!personId) throw new AlarmDefaultPersonApiError('Nobody is signed in.', 'UNAUTHORIZED');
        await askGraph(
          { mutation: updateAlarmDefaultPerson },
          { deviceType, serialNumber, personId },
          v.unknown(),
        ).catch(nameRefusal);
      },
    ),
  };
}
