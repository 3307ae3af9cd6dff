import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue, describeError } from '#platform/utilities';

import { log } from './log';

const record = createPersonRecord('lab-result-viewed', v.array(v.string()), { isOnlyCopy: true });

/** Two ids at once would each be added to the same list. */
const inTurn = createSerialQueue();

/** Whether these results were opened before. While the phone can't tell, they weren't. */
export async function didViewResult(experimentInstanceId: string): Promise<boolean> {
  try {
    return (await inTurn(record.read))?.includes(experimentInstanceId) ?? false;
  } catch (error) {
    log.error(`Which results were viewed can't be read: ${describeError(error)}`);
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
    log.error(`That results were viewed isn't kept: ${describeError(error)}`);
  }
}
