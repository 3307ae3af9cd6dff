import { useEffect, useState } from 'react';

interface StoredDismissal {
  read: () => Promise<boolean>;
  write: () => Promise<unknown>;
}

/** Whether a banner was closed, on this visit or an earlier one. Undefined until it's known. */
export function useDismissal({ read, write }: StoredDismissal) {
  const [isDismissed, setIsDismissed] = useState<boolean>();

  useEffect(() => {
    let isOver = false;
    // Who closes it at once is faster than the phone's answer.
    void read().then((answer) => !isOver && setIsDismissed((now) => now ?? answer));
    return () => {
      isOver = true;
    };
  }, [read]);

  function dismiss() {
    setIsDismissed(true);
    void write();
  }

  return { isDismissed, dismiss };
}
