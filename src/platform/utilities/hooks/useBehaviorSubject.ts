import { useCallback, useSyncExternalStore } from 'react';
import type { BehaviorSubject } from 'rxjs';

/** The subject's present value, with a function that sets the next one. */
export function useBehaviorSubject<Value>(
  subject: BehaviorSubject<Value>,
): [value: Value, setValue: (value: Value) => void] {
  const subscribe = useCallback(
    (redraw: () => void) => {
      const subscription = subject.subscribe(redraw);
      return () => subscription.unsubscribe();
    },
    [subject],
  );
  const setValue = useCallback((value: Value) => subject.next(value), [subject]);

  return [useSyncExternalStore(subscribe, () => subject.getValue()), setValue];
}
