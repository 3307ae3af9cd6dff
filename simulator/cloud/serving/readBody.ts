import * as v from 'valibot';

import { Refusal } from './answers';

/** The request's JSON body. Refuses with 400 if it has another form. */
export async function readBody<Body>(
  request: Request,
  schema: v.GenericSchema<unknown, Body>,
): Promise<Body> {
  const body = v.safeParse(v.pipe(v.string(), v.parseJson(), schema), await request.text());
  if (!body.success) throw new Refusal(400, v.summarize(body.issues));
  return body.output;
}
