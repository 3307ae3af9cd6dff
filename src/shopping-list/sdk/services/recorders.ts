import { sdkModuleInjectionManager } from '../configuration/sdkModuleInjectionManager';
import type { PUBLISH_SINK_CONFIG } from './metricsConstants';

type Sink = keyof typeof PUBLISH_SINK_CONFIG;

export interface SdkEventRecorder {
  addRawData: (data: Record<string, unknown>) => void;
  recordSuccess: () => void;
  recordFailure: (error: unknown) => void;
}

/** An analytics event that began now. */
export const SDKMetricEventRecorder = {
  // Not built yet.
  start: (_eventName: string, _sink: Sink): SdkEventRecorder => ({
    addRawData() {},
    recordSuccess() {},
    recordFailure() {},
  }),
};

/** Counts an event in the maker's own metrics. */
export const QMTRRecorder = {
  start: (eventName: string) => ({
    record: () => sdkModuleInjectionManager.getMetricLoggerModuleService().count(eventName),
  }),
};
