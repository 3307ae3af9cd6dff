import { useState } from 'react';

/** Gives the value while `isLive`. Otherwise it gives the last live one, or the first of all. */
export function useFrozenValue<Value>(isLive: boolean, value: Value): Value {
  const [held, setHeld] = useState({ value });
  if (isLive && held.value !== value) setHeld({ value });
  return isLive ? value : held.value;
}
