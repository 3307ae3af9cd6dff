import * as v from 'valibot';

import { getLastInteraction } from '#platform/usage';
import { getApplicationVersion } from '#platform/utilities';

/**
 * What is written down of a trace. The records stay with the pipeline: from them and from this, a
 * later start makes the same calls again.
 */
export const UploadProgress = v.object({
  traceId: v.string(),
  workflowInvocationTime: v.number(),
  lastUserInteractionTime: v.nullable(v.number()),
  /** How many calls were accepted or refused for good, and in whose way of cutting them. */
  callsDone: v.number(),
  appVersion: v.string(),
});

export type UploadProgress = v.InferOutput<typeof UploadProgress>;

export async function beginProgress(traceId: string): Promise<UploadProgress> {
  return {
    traceId,
    workflowInvocationTime: Date.now(),
    lastUserInteractionTime: (await getLastInteraction())?.timestamp ?? null,
    callsDone: 0,
    appVersion: getApplicationVersion(),
  };
}

/** Another version may cut the calls elsewhere. Sending twice does no harm, skipping would. */
export function callsToSkip({ callsDone, appVersion }: UploadProgress): number {
  return appVersion === getApplicationVersion() ? callsDone : 0;
}
