import { useShouldSurfaceEnvironmentData, type SleepSummarySchema } from '../../../data/summary';
import { readNightWithLights } from '../../graphs';

/** The night, if a light was on in it, and the person sees what is known of their bedroom. */
export function useNightWithLights(schema: SleepSummarySchema | null) {
  const canSeeRoom = useShouldSurfaceEnvironmentData();
  const night = readNightWithLights(schema);
  return canSeeRoom && night?.environmentalData.intervals.length ? night : null;
}
