import type { DataPipelineDiagnosticsModule, DiagnosticEvent } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

/**
 * How many events are kept. The number is small, because the preview stores them in the browser.
 */
const EVENTS_KEPT = 200;

const logged = simulatedState<DiagnosticEvent[]>('phone.pipelineDiagnostics', () => []);

export const pipelineDiagnostics = {
  /** The logged events, oldest first. */
  events: () => logged.get(),
  log: (events: DiagnosticEvent[]) =>
    logged.update((earlier) => [...earlier, ...events].slice(-EVENTS_KEPT)),
};

simulateModule<DataPipelineDiagnosticsModule>(
  'DataPipelineDiagnostics',
  {
    logEvents: async (events) => pipelineDiagnostics.log(events),
    getEvents: async () => logged.get(),
    clearEvents: async () => logged.set([]),
  },
  { extras: ['getEvents', 'clearEvents'] },
);
