import { useLayoutEffect, useState } from 'react';
import type { Observable } from 'rxjs';

import { describeError } from '../errors/describeError';
import { Log } from '../phone/Log';

/**
 * The latest value of a stream: nothing before its first, and the last one after it has failed.
 * Give it the same stream each time, not one that is made while drawing.
 */
export function useObservable<Value>(source: Observable<Value>): Value | undefined {
  const [latest, setLatest] = useState<{ source: Observable<Value>; value: Value }>();

  // Before the screen is painted, so that a value which is there already shows without a flicker.
  useLayoutEffect(() => {
    const subscription = source.subscribe({
      next: (value) => setLatest({ source, value }),
      error: (error) => Log.error('useObservable', `The stream failed: ${describeError(error)}`),
    });
    return () => subscription.unsubscribe();
  }, [source]);

  return latest?.source === source ? latest.value : undefined;
}
