import { useShouldSurfaceEnvironmentData, type SleepSummarySchema } from '../../../data/summary';
import { readNightWithLights } from '../../graphs';

/** The night, if a light was on in it and the person may see their bedroom's readings. */
export function useNightWithLights(schema: SleepSummarySchema | null) {
  const canSeeRoom = useShouldSurfaceEnvironmentData();
  const night = readNightWithLights(schema);
  return canSeeRoom && night?.environmentalData.intervals.length ? night : null;
}
