import { ZPXDeserializer, type ZPXVersionedObject } from '#presentation/schema';

import { messageOf } from '../errors';
import { log, MAX_LINE_LENGTH } from '../log';
import { zpcMetricRecorder } from '../metrics';
import type { SerializedWidgetPlacement } from '../Placement';

/** The widget's record. Throws when it doesn't decode. */
export function deserializeWidgetPayload(
  { widget: { payload } }: SerializedWidgetPlacement,
  purpose: 'getWidgetData' | 'cacheValidation',
): ZPXVersionedObject {
  const method = `DeserializeWidgetPayload:${purpose}`;
  try {
    const record = ZPXDeserializer.deserializeJson(payload);
    zpcMetricRecorder.recordCounter(method, 'Success', 1);
    return record;
  } catch (error) {
    // Short enough to leave the line room for the reason.
    const excerpt = JSON.stringify(payload).slice(0, MAX_LINE_LENGTH / 2);
    log.error(
      `Exception caught while deserializing widget payload: ${excerpt} with error: ${messageOf(error)}`,
    );
    zpcMetricRecorder.recordCounter(method, 'Success', 0);
    throw error;
  }
}
