import { useState } from 'react';

/** Where a thumb is: where it was moved to, until its caller gives it another value. */
export function useThumb(value: number) {
  const [moved, setMoved] = useState<{ from: number; to: number }>();
  if (moved && moved.from !== value) setMoved(undefined);

  return [moved?.to ?? value, (to: number) => setMoved({ from: value, to })] as const;
}
