import { useEffect, useState } from 'react';

interface StoredDismissal {
  read: () => Promise<boolean>;
  write: () => Promise<unknown>;
}

/** Whether a banner was closed, now or on an earlier visit. Undefined until it's known. */
export function useDismissal({ read, write }: StoredDismissal) {
  const [isDismissed, setIsDismissed] = useState<boolean>();

  useEffect(() => {
    let isOver = false;
    // If the person closes the banner before the stored answer arrives, that is ignored.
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
