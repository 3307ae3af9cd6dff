import { getLabDomain } from '#programs/base';

/** Memory that belongs to the slice. When the slice is cleared, it's empty again. */
export function createSliceMemory<Value extends object>(createEmpty: () => Value): () => Value {
  let held: { lifetime: object; value: Value } | undefined;

  return () => {
    const { lifetime } = getLabDomain();
    if (held?.lifetime !== lifetime) held = { lifetime, value: createEmpty() };
    return held.value;
  };
}
