import { useMemo } from 'react';

import {
  resolveActivityWorkoutSessionSupportedCapabilities,
  useDebugOverrideActivityBiometrics,
  type ActivityWorkoutSchemaData,
} from '#activity/data';
import { isDebugBuild } from '#platform/utilities';

/** The workout without the figures that a developer has switched off in a debug build. */
export function useDebugActivitySessionSchema(
  data: ActivityWorkoutSchemaData | null,
): ActivityWorkoutSchemaData | null {
  const { biometricsOverride: debugOverride } = useDebugOverrideActivityBiometrics();

  return useMemo(() => {
    if (!data || debugOverride.type === 'NoOverrides' || !isDebugBuild()) return data;

    const session = { ...data.session };
    resolveActivityWorkoutSessionSupportedCapabilities(session, {
      showBiometrics: 'Unavailable',
      debugOverride,
    });
    return { ...data, session };
  }, [data, debugOverride]);
}
