/** Converts an object to JSON, with unquoted keys as in code. */
export function objectToString(value: object, pretty: boolean): string {
  const json = pretty
    ? JSON.stringify(value, null, 2)
    : JSON.stringify(value).replaceAll(',', ', ');
  return json.replace(/"([^{:,"]+)":/g, '$1:');
}
