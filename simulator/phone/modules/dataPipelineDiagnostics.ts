import type { DataPipelineDiagnosticsModule, DiagnosticEvent } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

/** How many events are kept: few, as the preview has them in the browser's storage. */
const EVENTS_KEPT = 200;

const logged = simulatedState<DiagnosticEvent[]>('phone.pipelineDiagnostics', () => []);

export const pipelineDiagnostics = {
  /** Oldest first. */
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
