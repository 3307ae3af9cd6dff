import * as v from 'valibot';

import { createCustomError } from '#platform/utilities';

const CatalogContentError = createCustomError('CatalogContentError');

/** Reads the content. An error names the place that can't be read. */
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
