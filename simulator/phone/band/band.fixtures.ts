import { onTestFinished, vi } from 'vitest';

import {
  addConnectivityEventListener,
  Connectivity,
  onKeyAvailabilityStateUpdate,
  type ConnectivityEvent,
} from '#native';

import type { SimulatedBand } from './createBandControls';

export const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** Waits until the call is answered. If it rejects, this answers the error's code. */
export async function outcomeOf<Answer>(call: Promise<Answer>, ms = 50) {
  const outcome = call.catch((error: Error) => error.message);
  await pass(ms);
  return outcome;
}

type Kind = ConnectivityEvent['payloadType'] | 'Keys';

/** Listens to the phone's events as the application does. */
export function listen() {
  const start = Date.now();
  const heard: { at: number; kind: Kind; value: unknown; from?: string }[] = [];
  const note = (kind: Kind, value: unknown, from?: string) =>
    heard.push({ at: Date.now() - start, kind, value, from });

  onTestFinished(
    addConnectivityEventListener(({ payloadType, payloadValue, accessory }) =>
      note(payloadType, payloadValue, accessory?.name),
    ),
  );
  onTestFinished(onKeyAvailabilityStateUpdate((event) => note('Keys', event.keyAvailabilityState)));

  const events = (...kinds: Kind[]) => heard.filter(({ kind }) => kinds.includes(kind));
  return {
    events,
    values: (...kinds: Kind[]) => events(...kinds).map(({ value }) => value),
    /** The events so far, such as "800 Connected", in milliseconds since the listening began. */
    timeline: (...kinds: Kind[]) =>
      events(...kinds).map(
        ({ at, kind, value }) => `${at} ${typeof value === 'string' ? value : kind}`,
      ),
  };
}

export async function bondAndConnect({ accessory }: SimulatedBand) {
  await outcomeOf(Connectivity.bondAccessory(accessory), 1000);
  await Connectivity.connectAccessory(accessory);
  await pass(1500);
}

export async function link({ accessory }: SimulatedBand) {
  await Connectivity.linkAccessory(accessory);
  await pass(500);
}
