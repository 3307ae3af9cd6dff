/**
 * Calls the listener with each value that differs from the one before. The first value isn't passed
 * on, as it's no change.
 */
export function tellChanges<Value>(listener: (value: Value) => void): (value: Value) => void {
  let known: string | undefined;

  return (value) => {
    const before = known;
    known = JSON.stringify(value);
    if (before !== undefined && before !== known) listener(value);
  };
}
