/** As over the real bridge, only JSON crosses, and the two sides never share an object. */
export function copy(value: unknown): unknown {
  // Most of a start's thousand calls carry only such values.
  if (typeof value === 'string' || typeof value === 'boolean') return value;

  const json: string | undefined = JSON.stringify(value);
  return json === undefined ? undefined : JSON.parse(json);
}
