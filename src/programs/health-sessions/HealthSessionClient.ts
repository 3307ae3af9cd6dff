import * as v from 'valibot';

import { describeError, Log } from '#platform/utilities';

export const CreateHealthSessionRequest = v.object({
  contentId: v.string(),
  contentVersion: v.string(),
  contentType: v.picklist([
    'WORKOUT',
    'RECIPE',
    'AI_WORKOUT',
    'SLEEP_SINGLE',
    'MINDFULNESS_SINGLE',
    'CHECK_IN_WORKOUT',
  ]),
  /** The name of the phone's time zone. */
  userTimeZone: v.string(),
  /** The start as ISO text. */
  startDateTime: v.string(),
});
export type CreateHealthSessionRequest = v.InferOutput<typeof CreateHealthSessionRequest>;

interface Client {
  createHealthSessionInstance(
    detailPageType: string,
    request: CreateHealthSessionRequest,
  ): Promise<unknown>;
}

let client: Client | undefined;

/** Sets the client. The programs call this at the start, so that no domain has to import them. */
export function setHealthSessionClient(given: Client): void {
  client = given;
}

export const HealthSessionClient = {
  /**
   * Records that the person has completed some content. The caller doesn't have to wait, as a
   * failure is logged here.
   */
  async createHealthSessionInstance(
    detailPageType: string,
    request: CreateHealthSessionRequest,
  ): Promise<void> {
    try {
      if (!client) throw new Error('No health session client is set.');
      await client.createHealthSessionInstance(detailPageType, request);
    } catch (error) {
      Log.error('HealthSessionClient', `The session was not recorded: ${describeError(error)}`);
    }
  },
};
