import type { FunctionComponent } from 'react';
import type * as v from 'valibot';

import { parseWidgetPayload } from '../rendering/parseWidgetPayload';
import type { ParsedWidget, WidgetPosition } from '../rendering/WidgetModel';
import { requireCreatePlacementFn, type WidgetId } from '../rendering/WidgetRecord';

/** The props for the component of a widget with this schema. */
export type PropsOf<Schema extends v.GenericSchema> = v.InferOutput<Schema> & WidgetPosition;

export function settingsWidgetId(name: string, version = 0): WidgetId {
  return { name, namespace: 'Settings', version };
}

/** Defines a widget whose payload only contains data. The schema lists its fields except `key`. */
export function definePlainWidget<Payload extends object, Fields extends object>(
  Id: WidgetId,
  schema: v.GenericSchema<Payload, Fields>,
  Component: FunctionComponent<NoInfer<Fields> & WidgetPosition>,
) {
  return {
    Id,
    transformPayload: (input: ParsedWidget) => parseWidgetPayload(Id, schema, input),
    Component,
    createPlacement: requireCreatePlacementFn<Payload>(Id),
  };
}
