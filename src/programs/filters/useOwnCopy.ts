import { useState } from 'react';

/** What a component has made of its source. It holds until another source comes. */
export function useOwnCopy<Source extends object, Copy>(
  source: Source,
  initial: Copy,
): [copy: Copy, keep: (copy: Copy) => void] {
  const [own, setOwn] = useState<{ of: Source; copy: Copy }>();
  return [own?.of === source ? own.copy : initial, (copy) => setOwn({ of: source, copy })];
}
