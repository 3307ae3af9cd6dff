// An edited alarm that takes the place of another needs three calls: the other is switched off, the
// edited one is saved, and the other is deleted. What is begun is written down first, so that
// whatever happens, one of the two rings.

import * as v from 'valibot';

import type { AlarmsRegistration } from '#bedside/alarm-state';
import type { AlarmConfiguration } from '#bedside/contract';
import { createOutbox, type OutboxItem } from '#platform/outbox';
import { createCustomError, createSerialQueue, describeError } from '#platform/utilities';

import { Endpoint } from '../model/Endpoint';
import { ErrorType, mapAlarmsApiErrorToErrorType } from '../services/errors';
import { getConflictingAlarms } from '../times/conflicts';
import type { AlarmChanges } from './createAlarmChanges';
import { log } from './log';
import { findAlarm, getAlarmsFromStore } from './readers';

const Replacement = v.object({
  deviceSerialNumber: v.string(),
  deviceType: v.string(),
  replacedToken: v.string(),
  editedToken: v.string(),
  /** The edited alarm rings in its place. */
  isSaved: v.boolean(),
});
type Replacement = v.InferOutput<typeof Replacement>;

const unfinished = createOutbox({ name: 'bedsideReplacedAlarms', content: Replacement });

/** A kill could leave neither of the two. */
const ReplacementNotWrittenError = createCustomError('ReplacementNotWrittenError');

/** What is under way must not be taken for interrupted. */
const inTurn = createSerialQueue();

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

const isOfType = (error: unknown, type: ErrorType) => mapAlarmsApiErrorToErrorType(error) === type;

/** Another try can't help: the alarm is gone, or its time has passed. */
const isFinal = (error: unknown) =>
  isOfType(error, ErrorType.AlarmNotFound) || isOfType(error, ErrorType.ScheduledTimeInPast);

async function settle(
  registration: AlarmsRegistration,
  changes: AlarmChanges,
  { deviceSerialNumber, deviceType, replacedToken, editedToken, isSaved }: Replacement,
): Promise<void> {
  const endpoint = new Endpoint(deviceSerialNumber, deviceType);

  /** Unless the person has found another use for it. */
  async function deleteIfReplaced(): Promise<void> {
    await changes.getDeviceAlarms(endpoint);
    const replaced = findAlarm(registration, endpoint, replacedToken);
    if (replaced?.status !== 'OFF') return;
    const inTheWay = getConflictingAlarms(replaced, getAlarmsFromStore(registration, endpoint));
    if (inTheWay.some(({ alarmToken }) => alarmToken === editedToken)) {
      await changes.deleteDeviceAlarm(endpoint, replacedToken);
    }
  }

  if (isSaved) return deleteIfReplaced();
  try {
    await changes.switchDeviceAlarm(endpoint, replacedToken, true);
  } catch (error) {
    if (!isOfType(error, ErrorType.ScheduledTimeConflict)) throw error;
    // The edited alarm was saved, and nobody heard of it. Or the person has made yet another one.
    await deleteIfReplaced();
  }
}

/** Brings to an end what a failure or a restart has interrupted. Answers whether something is left. */
export const settleReplacements = (
  registration: AlarmsRegistration,
  changes: AlarmChanges,
): Promise<boolean> =>
  inTurn(async () => {
    const { waiting } = await unfinished.send(async ({ content }) => {
      try {
        return await settle(registration, changes, content);
      } catch (error) {
        if (isFinal(error)) return undefined;
        log.warn(`A replaced alarm waits: ${describeError(error)}`);
        return 'keep';
      }
    });
    return waiting > 0;
  });

/** Whatever comes of it, `settleReplacements` has to follow. */
export const replaceAlarm = (
  changes: AlarmChanges,
  {
    endpoint,
    replacedToken,
    editedToken,
  }: Record<'replacedToken' | 'editedToken', string> & {
    endpoint: Endpoint;
  },
  configuration: AlarmConfiguration,
): Promise<void> =>
  inTurn(async () => {
    const { deviceSerialNumber, deviceType } = endpoint;
    const tokens = { replacedToken, editedToken };
    const item = await unfinished.add({
      deviceSerialNumber,
      deviceType,
      ...tokens,
      isSaved: false,
    });
    if (unfinished.isInMemoryOnly()) throw new ReplacementNotWrittenError('The phone may be full.');
    await changes.switchDeviceAlarm(endpoint, replacedToken, false);
    await changes.updateDeviceAlarmConfiguration(endpoint, editedToken, configuration);
    await noteSaved(item);
  });
