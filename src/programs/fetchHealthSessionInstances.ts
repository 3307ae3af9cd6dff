/** One session in which the person did a workout. */
export interface HealthSessionInstance {
  contentId: string;
  /** The time as ISO text. */
  startTime: string;
}

/** Gives the sessions in which the person has done these contents. */
export async function fetchHealthSessionInstances(
  contentIds: readonly string[],
): Promise<HealthSessionInstance[]> {
  const { getCompletedHealthSessions } = await import('#programs/data');
  const sessions = await getCompletedHealthSessions('fetchHealthSessionInstances', contentIds);
  return sessions.flatMap(({ contentId, startTime }) =>
    startTime === undefined ? [] : { contentId, startTime },
  );
}
