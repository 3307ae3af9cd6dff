import type { HarmexCategory, HarmexMonitorModule, HarmexState } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const posted = simulatedState<{ category: HarmexCategory; state: HarmexState }[]>(
  'phone.harmexMonitor',
  () => [],
  { fleeting: true },
);

simulateModule<HarmexMonitorModule>(
  'HarmexMonitor',
  { postHarmexEvent: (category, state) => posted.update((all) => [...all, { category, state }]) },
  { takesNoSteps: true },
);

export const harmexMonitor = {
  /** The states that were posted in a category, the oldest first. */
  states: (category: HarmexCategory) =>
    posted.get().flatMap((event) => (event.category === category ? [event.state] : [])),
};
