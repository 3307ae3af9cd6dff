import type { AnalyticsModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const EVENTS_KEPT = 500;

export interface LoggedEvent {
  name: string;
  attributes: Readonly<Record<string, string>>;
  metrics: Readonly<Record<string, number>>;
}

const logged = simulatedState<LoggedEvent[]>('phone.analytics', () => [], { fleeting: true });
const initialized = simulatedState('phone.analytics.initialized', () => false, { fleeting: true });

simulateModule<AnalyticsModule>(
  'Analytics',
  {
    initialize: () => initialized.set(true),
    logEvent: (name, attributes, metrics) =>
      logged.update((earlier) => [
        ...earlier.slice(1 - EVENTS_KEPT),
        { name, attributes, metrics },
      ]),
  },
  { takesNoSteps: true },
);

export const analytics = {
  /**
   * All events or those of one name, oldest first. An event arrives a moment after it was logged.
   */
  events: (name?: string) =>
    logged.get().filter((event) => name === undefined || event.name === name),
  isInitialized: () => initialized.get(),
  clear: () => logged.set([]),
};
