/** The JSON text of a value, with sorted fields, so that equal values have equal texts. */
export function stableStringify(value: unknown): string {
  // The value is converted to JSON first, so that a circular one fails in the usual way.
  return JSON.stringify(JSON.parse(JSON.stringify(value) ?? 'null'), (_, field: unknown) => {
    if (typeof field !== 'object' || field === null || Array.isArray(field)) return field;
    return Object.fromEntries(
      Object.entries(field).sort(([one], [other]) => (one < other ? -1 : 1)),
    );
  });
}
