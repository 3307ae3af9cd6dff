import { getLabDomain } from '#programs/base';

/** What belongs to the slice as it is now: once that is cleared, it's empty again. */
export function createSliceMemory<Value extends object>(createEmpty: () => Value): () => Value {
  let held: { lifetime: object; value: Value } | undefined;

  return () => {
    const { lifetime } = getLabDomain();
    if (held?.lifetime !== lifetime) held = { lifetime, value: createEmpty() };
    return held.value;
  };
}
