import { Alert } from 'react-native';

import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('VbmDeveloper');

/** For what nobody waits for: a failure is logged. */
export function attempt(action: () => Promise<unknown>): void {
  action().catch((error: unknown) => log.error(describeError(error)));
}

/** Also says on the page what has failed. */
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
