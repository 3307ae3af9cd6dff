/*
 * Provides the recorders for the client's metrics, and helpers that spread one measurement over
 * the slots of a request. One recorder is created with the known methods and their metrics, the
 * other with the service name alone. The helpers take pages and slots from a request, build a
 * method name for each, and record the same value under all of them.
 */
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import { listSlots } from './Slot';
import type { WidgetRequest } from './WidgetRequest';

const serviceName = 'RivuzePresentationServiceClient';
const TIMED = ['ExecutionTime', 'Success'] as const;

export const zpcMetricRecorder = createMetrics({
  serviceName,
  metrics: {
    ZpcInitializationPromise: ['Success'],
    ZpcGetAccessToken: DECORATED_METRICS,
    ZpcGetPlacements: TIMED,
    ZpcGetSlotConfigurations: TIMED,
    ZpxFetchErrorNetworkUnreachable: ['Count'],
    MetadataProviderOutcome: ['Success', 'Timeout'],

    ReadPlacementDataFromCache: TIMED,
    WritePlacementDataToCache: TIMED,
    RemovePlacementDataFromCache: TIMED,
    EvictExpiredEntries: ['Count'],
    RecognizedCachingStrategy: ['Count'],

    GetWidgetsForSlots: ['Success', 'Latency'],
    GetWidgetComponentsForSlots: ['Success'],
    GetWidgetFromPlacementPayload: ['Success'],
    GetWidgetPayloadParseFailure: ['Error'],
    PlacementPayloadWidgetLength: ['Count'],
    GetRenderableWidget: ['Success'],
    TransformFeedWhatsNewCardPayload: ['Success'],
    'DeserializeWidgetPayload:getWidgetData': ['Success'],
    'DeserializeWidgetPayload:cacheValidation': ['Success'],
    'DataSourceRegistry:dataSourceFound': ['Success'],
  },
});

/** Records metrics whose names are built at run time, from a page, slot or provider. */
export const schemalessZpcMetricsRecorder = createMetrics({ serviceName });

interface MetricSlot {
  page: string;
  slot: string;
}

export function getMetricSlotsFromPlacementRequest(request: WidgetRequest): MetricSlot[] {
  return listSlots(request.getPlacementsRequest.pageSlotMappings).map(({ pageId, slotName }) => ({
    page: pageId,
    slot: slotName,
  }));
}

/** The methods to record for slots. A page is counted once for each of its slots. */
function methodsOf(name: string, slots: readonly MetricSlot[]): string[] {
  // For the name "GetWidgetsForSlots" and the slot "top" on "Page", this gives
  // "GetWidgetsForSlots", "GetWidgetsForSlots.Page.top" and "GetWidgetsForSlots.Page". Without
  // slots, only the plain name remains.
  return [
    name,
    ...slots.flatMap(({ page, slot }) => [`${name}.${page}.${slot}`, `${name}.${page}`]),
  ];
}

export function recordSuccessMetrics(name: string, value: number, slots: readonly MetricSlot[]) {
  for (const method of methodsOf(name, slots)) {
    schemalessZpcMetricsRecorder.recordCounter(method, 'Success', value);
  }
}

/**
 * Every name gets the full elapsed time, which isn't divided among the slots, so a page with two
 * slots receives the same duration twice.
 */
export function recordLatencyMetrics(
  name: string,
  elapsedMs: number,
  slots: readonly MetricSlot[],
) {
  for (const method of methodsOf(name, slots)) {
    schemalessZpcMetricsRecorder.recordDuration(method, 'Latency', elapsedMs);
  }
}
