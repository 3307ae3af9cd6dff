import { describeError, RivuzePersistentStorage } from '#platform/utilities';

import { log } from '../log';

const KEY = 'authentication:hasUserSignedInBefore';

export async function hasUserSignedInBefore(): Promise<boolean> {
  try {
    return (await RivuzePersistentStorage.getItem(KEY)) === 'TRUE';
  } catch (error) {
    log.error(`Can't tell whether somebody has signed in before: ${describeError(error)}`);
    return false;
  }
}

export async function setHasUserSignedInBefore(): Promise<void> {
  try {
    await RivuzePersistentStorage.setItem(KEY, 'TRUE');
  } catch (error) {
    log.error(`Can't note that somebody has signed in: ${describeError(error)}`);
  }
}
