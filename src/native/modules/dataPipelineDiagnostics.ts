import { nativeModule } from '../nativeModule';

export interface DiagnosticEvent {
  eventType: string;
  result: string;
  durationMs: number;
  metadata: Record<string, number>;
  epochTime: number;
  messages: string[];
}

/**
 * A log about the data's way from the band to the cloud, for developers. It's kept after a restart.
 */
export interface DataPipelineDiagnosticsModule {
  logEvents(events: DiagnosticEvent[]): Promise<void>;
  /**
   * The events in the order in which they were logged. The oldest are removed to make room. Some
   * phones don't have this and the next function.
   */
  getEvents?(): Promise<DiagnosticEvent[]>;
  clearEvents?(): Promise<void>;
}

export const DataPipelineDiagnostics =
  nativeModule<DataPipelineDiagnosticsModule>('DataPipelineDiagnostics');
