import * as v from 'valibot';

import type { UnhealthyReason } from '#native';

import { connectivityLog } from '../logs';

export const unhealthyReasons: readonly UnhealthyReason[] = [
  'KeysMissing',
  'BondLost',
  'LinkLost',
  'ConnectionKeepsFailing',
];

export const SessionHealthSchema = v.object({
  state: v.picklist(['Unknown', 'Healthy', 'Unhealthy', 'AttentionRequired']),
  /** Why the session is "Unhealthy": one of `unhealthyReasons`, or "Unknown" in an older record. */
  reason: v.optional(v.string()),
});

/** The health of the band's Bluetooth session. */
export type SessionHealth = v.InferOutput<typeof SessionHealthSchema>;

export const UNKNOWN_HEALTH: SessionHealth = { state: 'Unknown' };

export function sessionStatusToHealth(sessionStatus: string): SessionHealth {
  if (sessionStatus === 'ConnectedAndHealthy') return { state: 'Healthy' };
  if (sessionStatus === 'AttentionRequired') return { state: 'AttentionRequired' };
  if (unhealthyReasons.some((reason) => reason === sessionStatus)) {
    return { state: 'Unhealthy', reason: sessionStatus };
  }

  // A disconnected band may still be healthy, so this says nothing about it.
  if (sessionStatus !== 'Disconnected') {
    connectivityLog.warn(`Unknown session status: ${sessionStatus}`);
  }
  return UNKNOWN_HEALTH;
}
