import { describeError, RivuzePersistentStorage } from '#platform/utilities';

import { log } from '../log';

const KEY = 'ConnectivityBleBroadcastingState';
const MARKER = 'Broadcasting';

// A failure of the storage is only logged, as the band holds the state itself.
const logFailure = (error: unknown) => log.warn(`The storage failed: ${describeError(error)}`);

export async function readStoredBroadcastingState(): Promise<boolean> {
  return (await RivuzePersistentStorage.getItem(KEY).catch(logFailure)) === MARKER;
}

export function storeBroadcastingState(isOn: boolean): void {
  const writing = isOn
    ? RivuzePersistentStorage.setItem(KEY, MARKER)
    : RivuzePersistentStorage.removeItem(KEY);
  writing.catch(logFailure);
}
