/** One time that the person did a workout. */
export interface HealthSessionInstance {
  contentId: string;
  /** As ISO text. */
  startTime: string;
}

/** The times that the person has done these contents. */
export async function fetchHealthSessionInstances(
  contentIds: readonly string[],
): Promise<HealthSessionInstance[]> {
  const { getCompletedHealthSessions } = await import('#programs/data');
  const sessions = await getCompletedHealthSessions('fetchHealthSessionInstances', contentIds);
  return sessions.flatMap(({ contentId, startTime }) =>
    startTime === undefined ? [] : { contentId, startTime },
  );
}
