import { useLayoutEffect, useState } from 'react';
import type { Observable } from 'rxjs';

import { describeError } from '../errors/describeError';
import { Log } from '../phone/Log';

/**
 * The latest value of a stream. Undefined before its first, and the last one after a failure.
 * Always pass the same stream, and not one that is created while drawing.
 */
export function useObservable<Value>(source: Observable<Value>): Value | undefined {
  const [latest, setLatest] = useState<{ source: Observable<Value>; value: Value }>();

  // This runs before the screen is painted, so that an existing value shows without a flicker.
  useLayoutEffect(() => {
    const subscription = source.subscribe({
      next: (value) => setLatest({ source, value }),
      error: (error) => Log.error('useObservable', `The stream failed: ${describeError(error)}`),
    });
    return () => subscription.unsubscribe();
  }, [source]);

  return latest?.source === source ? latest.value : undefined;
}
