import type { ActivityWorkoutSession } from '../sessions/ActivityWorkoutSession';
import type { ActivitySummarySchema } from '../summary/ActivitySummarySchema';
import type { BiometricCapabilities } from './capabilities';
import { expectsBandBiometricsAsync } from './expectsBandBiometrics';
import {
  resolveActivitySummarySupportedCapabilities,
  resolveActivityWorkoutSessionSupportedCapabilities,
} from './resolveSupported';

async function getCapabilities(): Promise<BiometricCapabilities> {
  return { showBiometrics: (await expectsBandBiometricsAsync()) ? 'Available' : 'Unavailable' };
}

export async function resolveActivitySummarySupportedCapabilitiesGated(
  summary: ActivitySummarySchema,
): Promise<void> {
  resolveActivitySummarySupportedCapabilities(summary, await getCapabilities());
}

export async function resolveActivityWorkoutSessionSupportedCapabilitiesGated(
  session: ActivityWorkoutSession,
): Promise<void> {
  resolveActivityWorkoutSessionSupportedCapabilities(session, await getCapabilities());
}
