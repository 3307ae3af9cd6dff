import * as v from 'valibot';

import { createPersonRecord, removePersonRecords } from '#platform/authentication';

const PREFIX = 'movement.';

/** What the phone remembers of the person until they sign out. None of it rejects. */
const createStoredValue = <Value>(name: string, schema: v.GenericSchema<unknown, Value>) =>
  createPersonRecord(PREFIX + name, schema);

/** For a deletion of the person's movement data. */
export const forgetStoredValues = (): Promise<void> => removePersonRecords(PREFIX);

/** Whether they have never had a result. Null while nobody has asked the service. */
export const storedIsFirstTimeUser = createStoredValue('isFirstTimeUser', v.boolean());

export const storedIsDisclaimerAcknowledged = createStoredValue('disclaimer', v.boolean());

/** The correctives that play without their introductions: the ids of their sets, with commas. */
export const storedSkippedPrograms = createStoredValue('skippedPrograms', v.array(v.string()));

/** When the main experience last appeared, in epoch milliseconds. */
export const storedSessionInit = createStoredValue('sessionInit', v.number());

/** How far the education card is: mode, iteration, and the runs that have shown it. */
export const storedEducationRotation = createStoredValue('educationRotation', v.array(v.number()));

/** When they want to be reminded of their correctives. */
export const storedReminderTime = createStoredValue(
  'brask-adherence-notification-day-time',
  v.object({ notificationMinutes: v.number(), notificationHour: v.number(), isSet: v.boolean() }),
);
