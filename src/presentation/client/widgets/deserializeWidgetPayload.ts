import { ZPXDeserializer, type ZPXVersionedObject } from '#presentation/schema';

import { describeWidget } from '../describePlacements';
import { messageOf } from '../errors';
import { log } from '../log';
import { zpcMetricRecorder } from '../metrics';
import type { SerializedWidgetPlacement } from '../Placement';

/** The widget's record. Throws when it doesn't decode. */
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
    // The cache looks at the same widgets as the page. One that can't be read costs nobody else.
    if (purpose === 'getWidgetData') {
      log.warn(`The widget ${describeWidget(placed)} can't be shown: ${messageOf(error)}`);
    }
    zpcMetricRecorder.recordCounter(method, 'Success', 0);
    throw error;
  }
}
