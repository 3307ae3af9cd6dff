import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue, describeError } from '#platform/utilities';

import { storageLog } from './log';

const record = createPersonRecord('lab-result-viewed', v.array(v.string()), {
  isOnlyCopy: true,
});

/** Changes run in turn, or two new ids would each be added to the same list. */
const inTurn = createSerialQueue();

/** Lists the instances whose results were viewed. Rejects if that can't be read. */
export const getViewedResults = (): Promise<readonly string[]> =>
  inTurn(async () => (await record.read()) ?? []);

/** Whether these results were opened before. False if that can't be read. */
export async function didViewResult(experimentInstanceId: string): Promise<boolean> {
  try {
    return (await getViewedResults()).includes(experimentInstanceId);
  } catch (error) {
    storageLog.error(
      `Encountered error loading reviewed results state from RivuzePersistentStorage: ${describeError(error)}`,
    );
    return false;
  }
}

export async function updateResultsViewed(experimentInstanceId: string): Promise<void> {
  try {
    await inTurn(async () => {
      const viewed = (await record.read()) ?? [];
      if (!viewed.includes(experimentInstanceId)) {
        await record.write([...viewed, experimentInstanceId]);
      }
    });
  } catch (error) {
    storageLog.error(
      `Encountered error saving if a results page has been viewed to RivuzePersistentStorage: ${describeError(error)}`,
    );
  }
}
