import * as v from 'valibot';

import { text } from '../forms';

/** What names a workout of the catalog. A type that's new here still goes back as it came. */
export const Content = v.object({ contentId: text, contentType: text });

export type Complete<Value> = Value extends object
  ? { [Field in keyof Value]-?: Complete<NonNullable<Value[Field]>> }
  : Value;

/** As requests name it. */
export type ContentReference = Complete<v.InferOutput<typeof Content>>;
