// The device by the bed. It needs no phone: it sends each night by itself, as soon as it can.

import { simulatedState } from '#simulator/state';

import { listAccounts } from '../accounts';
import { devicesOf, type AccountDevice } from '../devices';
import { personsOf } from '../persons';

export const BEDSIDE_TYPE = 'D9WT2L7PXK4MQS';

interface Outage {
  from: number;
  /** The end of the outage. Undefined while it lasts. */
  until?: number;
}

const outages = simulatedState<readonly Outage[]>('people.bedsideOutages', () => []);

export const isBedsideOnline = () => outages.get().every(({ until }) => until !== undefined);

/**
 * Connects the device to its Wi-Fi or not. What it records meanwhile is sent afterwards, even days
 * late.
 */
export function setBedsideOnline(isOnline: boolean): void {
  if (isOnline === isBedsideOnline()) return;
  const now = Date.now();
  outages.update((all) =>
    isOnline ? all.map(({ from, until = now }) => ({ from, until })) : [...all, { from: now }],
  );
}

/** When the device sent a night that ended at that time. Undefined if it hasn't yet. */
export function bedsideSentAt(end: number): number | undefined {
  const outage = outages.get().find(({ from, until = Infinity }) => from <= end && end < until);
  return outage ? outage.until : end;
}

/** The bedside devices that can record the person's sleep. */
export function devicesOfPerson(personId: string): AccountDevice[] {
  const account = listAccounts().find(({ id }) =>
    personsOf(id).some(({ id: one }) => one === personId),
  );
  return account ? devicesOf(account.id) : [];
}
