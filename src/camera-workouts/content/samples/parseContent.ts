import * as v from 'valibot';

import { createCustomError } from '#platform/utilities';

const CatalogContentError = createCustomError('CatalogContentError');

/** What can't be read is told with its place in the content. */
export function parseContent<Content>(
  schema: v.GenericSchema<unknown, Content>,
  content: unknown,
): Content {
  const parsed = v.safeParse(schema, content);
  if (parsed.success) return parsed.output;
  throw new CatalogContentError(
    `The catalog's workout can't be read.\n${v.summarize(parsed.issues)}`,
  );
}
