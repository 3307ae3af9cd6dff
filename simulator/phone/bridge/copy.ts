/** As over the real bridge, only JSON crosses, and the two sides never share an object. */
export function copy(value: unknown): unknown {
  const json: string | undefined = JSON.stringify(value);
  return json === undefined ? undefined : JSON.parse(json);
}
