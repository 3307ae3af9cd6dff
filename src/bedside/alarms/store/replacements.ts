// An edited alarm that takes the place of another needs three calls: the other is switched off, the
// edited one is saved, and the other is deleted. What is begun is written down first, so that
// whatever happens, one of the two rings.

import * as v from 'valibot';

import type { AlarmConfiguration } from '#bedside/contract';
import { createOutbox, type OutboxItem } from '#platform/outbox';
import { describeError } from '#platform/utilities';

import type { DeviceAlarm } from '../model/DeviceAlarm';
import { Endpoint } from '../model/Endpoint';
import { AlarmsApiError, ErrorType, mapAlarmsApiErrorToErrorType } from '../services/errors';
import type { AlarmOperations } from './AlarmOperations';
import { log } from './log';

type Changes = Pick<
  AlarmOperations,
  'updateDeviceAlarmConfiguration' | 'updateDeviceAlarmStatus' | 'deleteDeviceAlarm'
>;

const Replacement = v.object({
  deviceSerialNumber: v.string(),
  deviceType: v.string(),
  replacedToken: v.string(),
  /** The edited alarm rings in its place. */
  isSaved: v.boolean(),
});
type Replacement = v.InferOutput<typeof Replacement>;

const unfinished = createOutbox({ name: 'bedsideReplacedAlarms', content: Replacement });

function noteSaved({ id, personId }: OutboxItem<Replacement>): Promise<void> {
  return unfinished.update(
    (contents) => ({
      ...contents,
      items: contents.items.map((item) =>
        item.id === id ? { ...item, content: { ...item.content, isSaved: true } } : item,
      ),
    }),
    personId,
  );
}

/** Another try can't help: the alarm is gone, or its time has passed. */
const isFinal = (error: unknown) =>
  error instanceof AlarmsApiError &&
  [ErrorType.AlarmNotFound, ErrorType.ScheduledTimeInPast].some(
    (type) => type === mapAlarmsApiErrorToErrorType(error),
  );

async function settle(changes: Changes, content: Replacement): Promise<void> {
  const { deviceSerialNumber, deviceType, replacedToken, isSaved } = content;
  const endpoint = new Endpoint(deviceSerialNumber, deviceType);
  if (isSaved) return changes.deleteDeviceAlarm(endpoint, replacedToken);

  try {
    await changes.updateDeviceAlarmStatus(endpoint, replacedToken, true);
  } catch (error) {
    // Only the edited alarm can be in its way: it was saved, and nobody heard of it.
    if (mapAlarmsApiErrorToErrorType(error) !== ErrorType.ScheduledTimeConflict) throw error;
    await changes.deleteDeviceAlarm(endpoint, replacedToken);
  }
}

/** Brings to an end what a failure or a restart has interrupted. Answers whether something is left. */
export async function settleReplacements(changes: Changes): Promise<boolean> {
  const { waiting } = await unfinished.send(async ({ content }) => {
    try {
      return await settle(changes, content);
    } catch (error) {
      if (isFinal(error)) return undefined;
      log.warn(`A replaced alarm waits: ${describeError(error)}`);
      return 'keep';
    }
  });
  return waiting > 0;
}

export async function replaceAlarm(
  changes: Changes,
  endpoint: Endpoint,
  { alarmToken: replacedToken }: DeviceAlarm,
  alarmToken: string,
  configuration: AlarmConfiguration,
): Promise<void> {
  const { deviceSerialNumber, deviceType } = endpoint;
  const content = { deviceSerialNumber, deviceType, replacedToken, isSaved: false };
  const item = await unfinished.add(content);
  try {
    await changes.updateDeviceAlarmStatus(endpoint, replacedToken, false);
    await changes.updateDeviceAlarmConfiguration(endpoint, alarmToken, configuration);
    await noteSaved(item);
  } finally {
    await settleReplacements(changes);
  }
}
