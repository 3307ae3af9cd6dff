import { useState } from 'react';

export function hasSameMembers(first: readonly unknown[], second: readonly unknown[]): boolean {
  return first.length === second.length && first.every((one, index) => one === second[index]);
}

/**
 * Like `useMemo`, for a value that builds on its last one. Unlike with an effect, the value is
 * never a draw late. An input that is another object at every draw would draw for ever.
 */
export function useDerived<Value>(
  inputs: readonly unknown[],
  derive: (previous: Value | undefined) => Value,
): Value {
  const [held, setHeld] = useState(() => ({ inputs, value: derive(undefined) }));
  if (hasSameMembers(held.inputs, inputs)) return held.value;

  const value = derive(held.value);
  setHeld({ inputs, value });
  return value;
}
