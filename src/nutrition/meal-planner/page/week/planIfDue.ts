import { v4 as uuid } from 'uuid';

import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { isThisWeekDue, planThisWeek } from '#nutrition/client';
import { logCompletedEventsAutomatic } from '#nutrition/eating-styles';
import { createSerialQueue, describeError, Log, toError } from '#platform/utilities';

/**
 * Plans one load at a time. When two find the same week due, the second waits, and has nothing left
 * to do.
 */
const inTurn = createSerialQueue();

/**
 * Plans this week, unless it is planned. Answers an error if that fails, though there may be meals.
 */
export const planIfDue = (onPlanning: () => void): Promise<Error | undefined> =>
  inTurn(async () => {
    try {
      if (!(await isThisWeekDue())) return undefined;
      onPlanning();
      logCompletedEventsAutomatic(await planThisWeek(), uuid());
      return undefined;
    } catch (reason) {
      Log.error(NUTRITION_ERROR_LOG_TAG, `The week wasn't planned: ${describeError(reason)}`);
      return toError(reason);
    }
  });
