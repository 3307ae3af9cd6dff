import { useEffect } from 'react';
import { combineLatest, distinctUntilChanged, interval, map, startWith } from 'rxjs';

import { useObservable } from '#platform/utilities';

import { getString } from '../strings';
import { formatLastSync } from './formatLastSync';
import { lastSyncTime, loadLastSyncTime } from './lastSyncTime';

const LOOK_AGAIN_MS = 5000;

function describeAge(time: number): string {
  const { number, text } = formatLastSync(time, true);
  return number === undefined ? text : `${number} ${text}`;
}

const ages = combineLatest([lastSyncTime, interval(LOOK_AGAIN_MS).pipe(startWith(0))]).pipe(
  map(([time]) => (typeof time === 'number' ? describeAge(time) : time)),
  distinctUntilChanged(),
);

/**
 * How long ago the last sync was, such as "5 min ago". Null when there was none, undefined until
 * it's known.
 */
export function useLastSyncAge(): string | null | undefined {
  useEffect(() => void loadLastSyncTime(), []);
  return useObservable(ages);
}

/** The last sync as a sentence, such as "Last sync: 5 min ago". Empty until it's known. */
export function useLastSyncTimeString(): string {
  const age = useLastSyncAge();
  if (age === undefined) return '';
  return age === null ? getString('never_synced') : getString('last_sync_time', { time: age });
}
