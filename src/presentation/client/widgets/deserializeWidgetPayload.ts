import { ZPXDeserializer, type ZPXVersionedObject } from '#presentation/schema';

import { describeWidget } from '../describePlacements';
import { messageOf } from '../errors';
import { log } from '../log';
import { zpcMetricRecorder } from '../metrics';
import type { SerializedWidgetPlacement } from '../Placement';

/** Reads the widget's record. Throws if that fails. */
export function deserializeWidgetPayload(
  placed: SerializedWidgetPlacement,
  purpose: 'getWidgetData' | 'cacheValidation',
): ZPXVersionedObject {
  const method = `DeserializeWidgetPayload:${purpose}`;
  try {
    const record = ZPXDeserializer.deserializeJson(placed.widget.payload);
    zpcMetricRecorder.recordCounter(method, 'Success', 1);
    return record;
  } catch (error) {
    // This is only counted for the page, as the cache reads the same widgets.
    if (purpose === 'getWidgetData') {
      log.warn(`The widget ${describeWidget(placed)} can't be shown: ${messageOf(error)}`);
    }
    zpcMetricRecorder.recordCounter(method, 'Success', 0);
    throw error;
  }
}
