/** What a session's page shows of the program's workout that was followed. */
export interface ActivitySessionDetailComponents {
  contentTitle?: string;
  /** The image's address. */
  contentImage?: string;
  /** "AI_WORKOUT", "CHECK_IN_WORKOUT" or another. */
  contentType?: string;
  provider?: { name?: string };
}

interface Client {
  getActivitySessionDetailComponents(contentId: string): Promise<ActivitySessionDetailComponents>;
}

let client: Client | undefined;

/** Sets the client. The programs call this at the start, so that no domain has to load them. */
export function setWorkoutClient(given: Client): void {
  client = given;
}

export const WorkoutClient = {
  async getActivitySessionDetailComponents(
    contentId: string,
  ): Promise<ActivitySessionDetailComponents> {
    if (!client) throw new Error('No workout client is set.');
    return client.getActivitySessionDetailComponents(contentId);
  },
};
