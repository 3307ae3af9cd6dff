import { FetchConsts, timeout } from '#platform/utilities';

import { AVAILABLE_NULL_BIOMETRIC_CONTAINER } from '../schema/emptySummary';
import type {
  SleepBiometrics,
  SleepGraphData,
  SleepSummarySchema,
} from '../schema/SleepSummarySchema';
import { available } from '../schema/values';
import { shouldSurfaceEnvironmentData } from './environmentData';
import { SleepFgsClient } from './SleepFgsClient';

async function shouldShowSkinTemperature(): Promise<boolean> {
  if (!(await shouldSurfaceEnvironmentData())) return true;
  return SleepFgsClient.hasTreatment('BiometricSkinTemperatureRender', 'ShouldRender');
}

function withSkinTemperature<
  Data extends { biometrics: SleepBiometrics; graphData?: SleepGraphData },
>(data: Data): Data {
  const { biometrics, graphData } = data;
  return {
    ...data,
    biometrics: { ...biometrics, SkinTemperature: AVAILABLE_NULL_BIOMETRIC_CONTAINER },
    ...(graphData?.SkinTemperatureDataPoints.featureStatus === 'Omit' && {
      graphData: { ...graphData, SkinTemperatureDataPoints: available(null) },
    }),
  };
}

/** A skin temperature that the service leaves out shows as one without data, or not at all. */
export async function postProcessSleepSchema<Schema extends SleepSummarySchema>(
  schema: Schema,
): Promise<Schema> {
  const isOmitted = schema.data.biometrics.SkinTemperature.featureStatus === 'Omit';
  if (!isOmitted) return schema;

  const isWanted = timeout(shouldShowSkinTemperature(), FetchConsts.DEFAULT_TIMEOUT);
  if (!(await isWanted.catch(() => false))) return schema;
  return { ...schema, data: withSkinTemperature(schema.data) };
}
