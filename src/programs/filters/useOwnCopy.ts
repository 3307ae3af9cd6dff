import { useState } from 'react';

/** A component's own copy of its source. It stays until the source changes. */
export function useOwnCopy<Source extends object, Copy>(
  source: Source,
  initial: Copy,
): [copy: Copy, keep: (copy: Copy) => void] {
  const [own, setOwn] = useState<{ of: Source; copy: Copy }>();
  return [own?.of === source ? own.copy : initial, (copy) => setOwn({ of: source, copy })];
}
