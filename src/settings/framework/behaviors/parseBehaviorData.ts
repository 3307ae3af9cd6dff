import * as v from 'valibot';

import type { WidgetId } from '../rendering/WidgetRecord';
import { SubProcessorIllegalPayloadError } from './errors';

export function parseBehaviorData<Data>(
  id: WidgetId,
  schema: v.GenericSchema<unknown, Data>,
  data: unknown,
): Data {
  const { success, output } = v.safeParse(schema, data);
  if (!success) throw new SubProcessorIllegalPayloadError(id, data);
  return output;
}
