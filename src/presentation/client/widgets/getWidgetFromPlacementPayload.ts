/*
 * Turns one placement into the records that its slot can show. Each widget is read on its own, and
 * a failure at any step lands in a second list, so the caller gets both lists and the metrics
 * describe the slot as a whole.
 */
import { toError } from '#platform/utilities';
import type { ZPXVersionedObject } from '#presentation/schema';

import { recordSuccessMetrics, schemalessZpcMetricsRecorder, zpcMetricRecorder } from '../metrics';
import { isSerialized, type Placement, type WidgetPlacement } from '../Placement';
import { deserializeWidgetPayload } from './deserializeWidgetPayload';
import type { SlotWidgetResult, WidgetEntry, WidgetFailure } from './SlotWidgetResult';
import { toWidgetEntry } from './traits';

const LENGTH = 'PlacementPayloadWidgetLength';

function recordOf(placed: WidgetPlacement): ZPXVersionedObject {
  if (isSerialized(placed)) return deserializeWidgetPayload(placed, 'getWidgetData');
  // An answer's malformed widgets arrive as errors. Throwing them here lists them with those whose
  // payload can't be read.
  if (placed.widget instanceof Error) throw placed.widget;
  return placed.widget;
}

/**
 * Reads the placement's records. Unreadable ones are listed as failed, and the others still show.
 */
export function getWidgetFromPlacementPayload({
  pageId,
  slotName,
  widgetPlacements,
}: Placement): SlotWidgetResult {
  const widgets: WidgetEntry[] = [];
  const failedWidgets: WidgetFailure[] = [];
  for (const placed of widgetPlacements) {
    try {
      widgets.push(toWidgetEntry(recordOf(placed), pageId));
    } catch (error) {
      const debugMessage = 'failed to transform widget payload to ZPXVersionedObject';
      failedWidgets.push({ debugMessage, error: toError(error) });
    }
  }

  // One failure is enough for 0: with three widgets, one of them unreadable, success is 0 and the
  // length is 2. An empty placement has success 1 and length 0.
  const success = Number(failedWidgets.length === 0);
  recordSuccessMetrics('GetWidgetFromPlacementPayload', success, [
    { page: pageId, slot: slotName },
  ]);
  zpcMetricRecorder.recordCounter(LENGTH, 'Count', widgets.length);
  const lengthOfSlot = `${LENGTH}.${pageId}.${slotName}`;
  schemalessZpcMetricsRecorder.recordCounter(lengthOfSlot, 'Count', widgets.length);

  return { pageId, slotName, widgets, failedWidgets };
}
