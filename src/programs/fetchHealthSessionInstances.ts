/** One time that the person did a workout. */
export interface HealthSessionInstance {
  contentId: string;
  /** As ISO text. */
  startTime: string;
}

/** The person's sessions of these workouts: none until this domain is built. */
export function fetchHealthSessionInstances(
  _contentIds: readonly string[],
): Promise<HealthSessionInstance[]> {
  return Promise.resolve([]);
}
