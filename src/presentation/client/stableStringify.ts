/** The JSON text of a value, with the fields of every object sorted: equal values, equal texts. */
export function stableStringify(value: unknown): string {
  // Through JSON first, so that a value that holds itself fails as it does there.
  return JSON.stringify(JSON.parse(JSON.stringify(value) ?? 'null'), (_, field: unknown) => {
    if (typeof field !== 'object' || field === null || Array.isArray(field)) return field;
    return Object.fromEntries(
      Object.entries(field).sort(([one], [other]) => (one < other ? -1 : 1)),
    );
  });
}
