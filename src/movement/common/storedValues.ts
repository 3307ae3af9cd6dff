import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

const removers: (() => Promise<void>)[] = [];

/** What the phone remembers of the person until they sign out. None of it rejects. */
function createStoredValue<Value>(name: string, schema: v.GenericSchema<unknown, Value>) {
  const record = createPersonRecord(`movement.${name}`, v.nullable(schema));
  removers.push(() => record.write(null));
  return record;
}

/** For a deletion of the person's movement data. */
export async function forgetStoredValues(): Promise<void> {
  await Promise.all(removers.map((remove) => remove()));
}

/** Whether they have never had a result. Null while nobody has asked the service. */
export const storedIsFirstTimeUser = createStoredValue('isFirstTimeUser', v.boolean());

export const storedIsDisclaimerAcknowledged = createStoredValue('disclaimer', v.boolean());

/** The correctives that play without their introductions: the ids of their sets, with commas. */
export const storedSkippedPrograms = createStoredValue('skippedPrograms', v.array(v.string()));

/** When the main experience last appeared, in epoch milliseconds. */
export const storedSessionInit = createStoredValue('sessionInit', v.number());

/** How far the education card is: mode, iteration, and the runs that have shown it. */
export const storedEducationRotation = createStoredValue('educationRotation', v.array(v.number()));
