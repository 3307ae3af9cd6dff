import { toError } from '#platform/utilities';

import { log } from '../log';
import type { SlotId, SlotPlacement, WidgetPlacement } from '../placements/Placement';
import { settingsMetrics } from '../settingsMetrics';
import type { WidgetModelStore } from './createWidgetModelStore';
import { counterFor, ParsePayloadError, PayloadTransformError } from './errors';
import type { WidgetProps } from './WidgetModel';
import { extractWidgetIdFromWidget, type WidgetRecord } from './WidgetRecord';

export interface TransformedSlot extends SlotId {
  widgets: WidgetProps[];
}

function parsePayload(payload: string): unknown {
  try {
    return JSON.parse(payload);
  } catch (error) {
    throw new ParsePayloadError(payload, error);
  }
}

/** Converts records to props. If one fails, it's left out, and the others aren't affected. */
export function createPayloadTransformer(widgetModels: WidgetModelStore) {
  function transform(record: WidgetRecord): WidgetProps {
    const id = extractWidgetIdFromWidget(record);
    const data = parsePayload(record.payload);
    const model = widgetModels.get(id);
    try {
      return model.transformPayload({ id, data });
    } catch (error) {
      throw new PayloadTransformError(id, error);
    }
  }

  function transformPayload({ pageId, slotName }: SlotId, { widget }: WidgetPlacement) {
    try {
      const props = transform(widget);
      settingsMetrics.recordCounter('transformPayload', 'SuccessRate', 1);
      return props;
    } catch (thrown) {
      const error = toError(thrown);
      settingsMetrics.recordCounter('transformPayload', counterFor(error));
      log.error(`Error when transform payload in "${pageId}"@"${slotName}": ${error.message}`);
      settingsMetrics.recordCounter('transformPayload', 'SuccessRate', 0);
      return undefined;
    }
  }

  function transformPayloadForSlot(slot: SlotPlacement): WidgetProps[] {
    return slot.widgetPlacements.flatMap((placement) => transformPayload(slot, placement) ?? []);
  }

  function transformPayloads(slots: readonly SlotPlacement[]): TransformedSlot[] {
    return slots.map((slot) => ({
      pageId: slot.pageId,
      slotName: slot.slotName,
      widgets: transformPayloadForSlot(slot),
    }));
  }

  return { transformPayload, transformPayloadForSlot, transformPayloads };
}
