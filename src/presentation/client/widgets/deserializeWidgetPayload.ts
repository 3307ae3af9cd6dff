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
    log.error(
      `Exception caught while deserializing widget payload: ${describeWidget(placed)} with error: ${messageOf(error)}`,
    );
    zpcMetricRecorder.recordCounter(method, 'Success', 0);
    throw error;
  }
}
