import * as v from 'valibot';

import { PayloadRejectedError } from './errors';
import type { ParsedWidget, WidgetProps } from './WidgetModel';
import type { WidgetId } from './WidgetRecord';

const KeyedSchema = v.object({ key: v.string() });

/**
 * Describes problems with a payload. It names the fields, but not their values, which may be
 * private.
 */
export function describeIssues(issues: readonly v.BaseIssue<unknown>[]): string {
  return `invalid ${issues.map((issue) => v.getDotPath(issue) ?? 'content').join(', ')}`;
}

/** Parses a payload. For a simple `transformPayload`, this is enough. */
export function parseWidgetPayload<Fields extends object>(
  id: WidgetId,
  schema: v.GenericSchema<unknown, Fields>,
  input: ParsedWidget,
): WidgetProps<Fields> {
  PayloadRejectedError.basicCheckFor(id).throwIfNotCompatible(input);

  function parse<Output>(part: v.GenericSchema<unknown, Output>): Output {
    const { success, output, issues } = v.safeParse(part, input.data);
    if (!success) throw new PayloadRejectedError(id, describeIssues(issues));
    return output;
  }

  return { id: input.id, uniqueKey: parse(KeyedSchema).key, renderingProps: parse(schema) };
}
