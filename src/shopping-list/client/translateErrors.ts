import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { AnswerDroppedError } from '#platform/authentication';
import { describeError, isKnownToBeOffline, Log } from '#platform/utilities';

import { ClientNetworkError, ShoppingListClientError } from './errors';
import { shoppingListClientMetricsRecorder } from './metrics';

const LOG_TAG = 'ShoppingListClientWrapper';

type Operation =
  | 'getListId'
  | 'getList'
  | 'addItem'
  | 'editItem'
  | 'checkOffItem'
  | 'deleteItem'
  | 'deleteAllItems';

/** Turns the SDK's errors into those of the client. */
export async function translateErrors<Answer>(
  operation: Operation,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    if (error instanceof AnswerDroppedError) throw error;
    const reason = `${operation}: ${describeError(error)}`;
    if (await isKnownToBeOffline()) {
      Log.warn(LOG_TAG, `Internet unreachable; error for ${reason}`);
      throw new ClientNetworkError(operation, error);
    }
    Log.error(NUTRITION_ERROR_LOG_TAG, `${LOG_TAG}: Error in ${reason}`);
    shoppingListClientMetricsRecorder.recordError(operation, 'ClientError');
    throw new ShoppingListClientError(operation, error);
  }
}
