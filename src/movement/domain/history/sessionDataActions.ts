import { notBuiltYet } from '../../common/notBuiltYet';
import type { CorrectiveSession, SessionDataResult } from '../../common/records';

/**
 * What these load goes into the store, as does an error. They reject too, so that a page can tell
 * of it.
 */
export const sessionDataActions = {
  /** Answers the stored list, newest first. */
  loadSessionDataResults: async (
    _options: {
      /** Shows the newest, whatever is shown now. */
      updatesSelection?: boolean;
      /** The list begins anew, in place of growing. */
      overwrites?: boolean;
      limit?: number;
      /** What is known is good enough for now. */
      fastCache?: boolean;
    } = {},
  ): Promise<readonly SessionDataResult[]> => [],
  /** When the last one of the list is shown. */
  fetchOlderSessionsPageIfNeeded: async (): Promise<void> => {},
  /** A new result comes first, and is shown. */
  addNewResult: (_result: SessionDataResult): void => {},
  deleteSession: (_result: SessionDataResult): Promise<void> => notBuiltYet(),

  loadAllCorrectiveDates: async (_options: { fastCache?: boolean } = {}): Promise<void> => {},
  /** Marks a day at once, and takes that back if the service doesn't agree. */
  setManualAdherence: (_day: string): Promise<void> => notBuiltYet(),
  /** The reverse. Answers whether it's gone. */
  removeManualAdherenceSession: (_session: CorrectiveSession): Promise<boolean> => notBuiltYet(),
};
