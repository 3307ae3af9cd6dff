import { useState } from 'react';

/** The value while `isLive`. Otherwise the last one that it had then, or the first. */
export function useFrozenValue<Value>(isLive: boolean, value: Value): Value {
  const [held, setHeld] = useState({ value });
  if (isLive && held.value !== value) setHeld({ value });
  return isLive ? value : held.value;
}
