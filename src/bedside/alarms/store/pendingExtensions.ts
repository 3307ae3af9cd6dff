import * as v from 'valibot';

import { deviceAlarmsActionCreators, type PendingExtensions } from '#bedside/alarm-state';
import { ExtensionEnablement, ExtensionName } from '#bedside/contract';
import { dispatch } from '#core/store';
import { createPersonRecord } from '#platform/authentication';
import { createCustomError, createSerialQueue } from '#platform/utilities';

import type { Endpoint } from '../model/Endpoint';

// Changed defaults for alarms that are off. The service can't change those, so the defaults wait
// here until the person switches the alarm on.

export interface PendingExtension {
  name: ExtensionName;
  enablement: ExtensionEnablement;
}

const PendingNotKeptError = createCustomError('PendingNotKeptError');

const ofAlarm = v.object(
  v.entriesFromList(Object.values(ExtensionName), v.optional(v.enum(ExtensionEnablement))),
);

export const Pending = v.record(v.string(), ofAlarm);

/** The stored changes by endpoint and alarm. */
const record = createPersonRecord('bedside.pendingExtensions', v.record(v.string(), Pending));

/** Changes take turns. Otherwise, one of two simultaneous changes would be lost. */
const inTurn = createSerialQueue();

export const readPending = async ({ endpointId }: Endpoint): Promise<PendingExtensions> =>
  (await record.read())?.[endpointId] ?? {};

export async function readPendingOf(
  endpoint: Endpoint,
  alarmToken: string,
): Promise<PendingExtension[]> {
  const pending = (await readPending(endpoint))[alarmToken];
  return Object.values(ExtensionName).flatMap((name) => {
    const enablement = pending?.[name];
    return enablement ? { name, enablement } : [];
  });
}

export const showPending = ({ endpointId }: Endpoint, pending: PendingExtensions): void =>
  dispatch(deviceAlarmsActionCreators.overwriteAlarmsPendingToUpdate(endpointId, pending));

type Stored = v.InferOutput<typeof ofAlarm>;

/** Changes the record, and answers the stored value. */
function change(
  endpoint: Endpoint,
  alarmTokens: readonly string[],
  changeOne: (stored: Stored) => Stored | undefined,
): Promise<PendingExtensions> {
  return inTurn(async () => {
    const all = (await record.read()) ?? {};
    const pending = new Map(Object.entries(all[endpoint.endpointId] ?? {}));
    for (const token of alarmTokens) {
      const changed = changeOne(pending.get(token) ?? {});
      if (changed) pending.set(token, changed);
      else pending.delete(token);
    }
    await record.write({ ...all, [endpoint.endpointId]: Object.fromEntries(pending) });

    const kept = await readPending(endpoint);
    showPending(endpoint, kept);
    return kept;
  });
}

/**
 * Stores a changed default for these alarms of one device, and replaces an earlier one with the
 * same name. Rejects if the phone couldn't store it.
 */
export async function storePendingExtension(
  endpoint: Endpoint,
  alarmTokens: readonly string[],
  { name, enablement }: PendingExtension,
): Promise<void> {
  const kept = await change(endpoint, alarmTokens, (stored) => ({ ...stored, [name]: enablement }));
  if (alarmTokens.every((token) => kept[token]?.[name] === enablement)) return;
  throw new PendingNotKeptError('The phone has not kept the changed default.');
}

/**
 * Deletes waiting changes of these alarms. Without a name, all are deleted. Rejects if that fails.
 */
export async function clearPendingExtension(
  endpoint: Endpoint,
  alarmTokens: readonly string[],
  name?: ExtensionName,
): Promise<void> {
  const kept = await change(endpoint, alarmTokens, (stored) =>
    name ? { ...stored, [name]: undefined } : undefined,
  );
  if (!alarmTokens.some((token) => (name ? kept[token]?.[name] : kept[token]))) return;
  throw new PendingNotKeptError('The phone has not forgotten the changed default.');
}

/** Deletes all waiting changes of a device's alarms. */
export const forgetPendingOf = ({ endpointId }: Endpoint): Promise<void> =>
  inTurn(async () => {
    const { [endpointId]: _, ...others } = (await record.read()) ?? {};
    await record.write(others);
  });
