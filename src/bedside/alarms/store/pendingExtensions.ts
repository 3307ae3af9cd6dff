import * as v from 'valibot';

import { deviceAlarmsActionCreators, type PendingExtensions } from '#bedside/alarm-state';
import { ExtensionEnablement, ExtensionName } from '#bedside/contract';
import { dispatch } from '#core/store';
import { createPersonRecord } from '#platform/authentication';
import { createCustomError, createSerialQueue } from '#platform/utilities';

import type { Endpoint } from '../model/Endpoint';

// An alarm that is off can't be changed at the service. A changed default waits here until the
// person switches the alarm on.

export interface PendingExtension {
  name: ExtensionName;
  enablement: ExtensionEnablement;
}

const PendingNotKeptError = createCustomError('PendingNotKeptError');

const ofAlarm = v.object(
  v.entriesFromList(Object.values(ExtensionName), v.optional(v.enum(ExtensionEnablement))),
);

export const Pending = v.record(v.string(), ofAlarm);

/** By endpoint, then by alarm. */
const record = createPersonRecord('bedside.pendingExtensions', v.record(v.string(), Pending));

/** Or one of two changes at once would be lost. */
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

/** Answers what the phone has kept. */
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
 * For these alarms of one device, in place of what waited for them under the same name. Rejects if the
 * phone couldn't keep it.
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

/** Without a name, all that waits for them. Rejects if the phone couldn't forget it. */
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

/** All that waits for the alarms of a device. */
export const forgetPendingOf = ({ endpointId }: Endpoint): Promise<void> =>
  inTurn(async () => {
    const { [endpointId]: _, ...others } = (await record.read()) ?? {};
    await record.write(others);
  });
