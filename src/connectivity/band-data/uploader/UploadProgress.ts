import * as v from 'valibot';

import { getLastInteraction } from '#platform/usage';
import { getApplicationVersion } from '#platform/utilities';

import { MUTATION_NAMES } from '../mutations/mutations';

/** What the calls say of their sync. The same records make the same calls with it, also later. */
export const SyncOrigin = v.object({
  traceId: v.string(),
  workflowInvocationTime: v.number(),
  lastUserInteractionTime: v.nullable(v.number()),
});

export type SyncOrigin = v.InferOutput<typeof SyncOrigin>;

const Refusal = v.object({ portion: v.number(), kind: v.picklist(MUTATION_NAMES) });

/**
 * What is written down of a trace. The records stay with the pipeline: from them and from this, a
 * later start makes the same calls again.
 */
export const UploadProgress = v.object({
  ...SyncOrigin.entries,
  /** The calls that the service has answered, by their numbers, and in whose way of cutting them. */
  answered: v.array(v.number()),
  appVersion: v.string(),
  /** The calls had nothing from before. */
  deletedUntil: v.number(),
  /** The refused among the answered calls. */
  refusals: v.array(Refusal),
});

export type UploadProgress = v.InferOutput<typeof UploadProgress>;

const NOTHING_DONE = { answered: [], refusals: [] };

export async function beginProgress(traceId: string): Promise<UploadProgress> {
  return {
    traceId,
    workflowInvocationTime: Date.now(),
    lastUserInteractionTime: (await getLastInteraction())?.timestamp ?? null,
    ...NOTHING_DONE,
    appVersion: getApplicationVersion(),
    deletedUntil: 0,
  };
}

/**
 * Another version may cut the calls elsewhere, and so does a deletion. Sending twice does no harm,
 * skipping would.
 */
export function resumeProgress(noted: UploadProgress, deletedUntil: number): UploadProgress {
  const appVersion = getApplicationVersion();
  const areSameCalls = noted.appVersion === appVersion && noted.deletedUntil === deletedUntil;
  return areSameCalls ? noted : { ...noted, ...NOTHING_DONE, appVersion, deletedUntil };
}
