import * as v from 'valibot';

/** Parses a text. Undefined when it is no JSON or doesn't match the schema. */
export function parseJson<Value>(
  text: string,
  schema: v.GenericSchema<unknown, Value>,
): Value | undefined {
  const parsed = v.safeParse(v.pipe(v.string(), v.parseJson(), schema), text);
  return parsed.success ? parsed.output : undefined;
}
