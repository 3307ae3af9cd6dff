import * as v from 'valibot';

import { createPersonRecord, removePersonRecords } from '#platform/authentication';

const PREFIX = 'movement.';

/** A value that the phone keeps until the person signs out. None of its operations rejects. */
const createStoredValue = <Value>(name: string, schema: v.GenericSchema<unknown, Value>) =>
  createPersonRecord(PREFIX + name, schema);

/** Deletes all stored values. Part of a deletion of the person's movement data. */
export const forgetStoredValues = (): Promise<void> => removePersonRecords(PREFIX);

/** Whether the person has never had a result. Null while nobody has asked the service. */
export const storedIsFirstTimeUser = createStoredValue('isFirstTimeUser', v.boolean());

export const storedIsDisclaimerAcknowledged = createStoredValue('disclaimer', v.boolean());

/**
 * Corrective sets that play without introductions: the ids of each result's sets, joined with
 * commas.
 */
export const storedSkippedPrograms = createStoredValue('skippedPrograms', v.array(v.string()));

/** When the main experience last appeared, in epoch milliseconds. */
export const storedSessionInit = createStoredValue('sessionInit', v.number());

/** The state of the education card: its mode, its iteration, and the runs that have shown it. */
export const storedEducationRotation = createStoredValue('educationRotation', v.array(v.number()));

/** When the person wants to be reminded of their correctives. */
export const storedReminderTime = createStoredValue(
  'brask-adherence-notification-day-time',
  v.object({ notificationMinutes: v.number(), notificationHour: v.number(), isSet: v.boolean() }),
);
