import type { HealthSessionInstance } from '#programs/base';

/** What the results show of a workout that was just done. */
export type FinishedSession = Pick<
  HealthSessionInstance,
  'contentId' | 'contentVersion' | 'contentType'
> & {
  instanceMetadata?: { ACTIVITY_SESSION_ID?: string };
};
