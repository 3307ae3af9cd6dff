import * as v from 'valibot';

import { text } from '../forms';

/** Identifies a workout in the catalog. An unknown type is sent back unchanged. */
export const Content = v.object({ contentId: text, contentType: text });

export type Complete<Value> = Value extends object
  ? { [Field in keyof Value]-?: Complete<NonNullable<Value[Field]>> }
  : Value;

/** The same record as requests need it. */
export type ContentReference = Complete<v.InferOutput<typeof Content>>;
