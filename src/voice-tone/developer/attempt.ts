import { Alert } from 'react-native';

import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('VbmDeveloper');

/** Runs an action in the background, and logs its failure. */
export function attempt(action: () => Promise<unknown>): void {
  action().catch((error: unknown) => log.error(describeError(error)));
}

/** Runs an action, and shows its failure on the page. */
export function attemptAloud(action: () => Promise<unknown>): void {
  attempt(async () => {
    try {
      await action();
    } catch (error) {
      Alert.alert(describeError(error));
      throw error;
    }
  });
}
