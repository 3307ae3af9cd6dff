import { nativeModule } from '../nativeModule';

export interface DiagnosticEvent {
  eventType: string;
  result: string;
  durationMs: number;
  metadata: Record<string, number>;
  epochTime: number;
  messages: string[];
}

/** The log of the data's way from band to cloud, for developers. It is kept across starts. */
export interface DataPipelineDiagnosticsModule {
  logEvents(events: DiagnosticEvent[]): Promise<void>;
  /** In the order they were logged. The oldest make room for new ones. A phone may lack these two. */
  getEvents?(): Promise<DiagnosticEvent[]>;
  clearEvents?(): Promise<void>;
}

export const DataPipelineDiagnostics =
  nativeModule<DataPipelineDiagnosticsModule>('DataPipelineDiagnostics');
