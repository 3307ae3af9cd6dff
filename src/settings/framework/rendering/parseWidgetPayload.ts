import * as v from 'valibot';

import { PayloadRejectedError } from './errors';
import type { ParsedWidget, WidgetProps } from './WidgetModel';
import type { WidgetId } from './WidgetRecord';

const KeyedSchema = v.object({ key: v.string() });

/** Names the fields and not their values, which may be a person's. */
export function describeIssues(issues: readonly v.BaseIssue<unknown>[]): string {
  return `invalid ${issues.map((issue) => v.getDotPath(issue) ?? 'content').join(', ')}`;
}

/** The whole of a simple `transformPayload`, and the first step of any other. */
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
