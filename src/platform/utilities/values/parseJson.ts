import * as v from 'valibot';

/** What the text holds, or nothing when it is no JSON or of another form. */
export function parseJson<Value>(
  text: string,
  schema: v.GenericSchema<unknown, Value>,
): Value | undefined {
  const parsed = v.safeParse(v.pipe(v.string(), v.parseJson(), schema), text);
  return parsed.success ? parsed.output : undefined;
}
