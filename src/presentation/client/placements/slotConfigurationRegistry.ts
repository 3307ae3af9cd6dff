import { ONE_HOUR_MS } from '#platform/utilities';

import { getZpcDependencies } from '../dependencies';
import { messageOf } from '../errors';
import { log } from '../log';
import type { SlotConfiguration } from '../service/answers';
import { callGetSlotConfigurations } from '../service/calls';
import { getDefaultSupportedSchemas } from '../service/supportedSchemas';
import { type Slot, slotKeyOf } from '../Slot';

const knowNothing = () => ({
  configurations: new Map<string, SlotConfiguration>(),
  refreshedAt: -Infinity,
  isRefreshing: false,
});

// This object is replaced as a whole, so that answers from before an `initialize` are lost with the
// old one.
let current = knowNothing();

/**
 * Loads the configurations, at most once an hour, and never twice at once. After a failure, the
 * known ones stay.
 */
async function refreshSlotConfigurations(): Promise<void> {
  const known = current;
  const { performance } = getZpcDependencies();
  if (known.isRefreshing || performance.now() - known.refreshedAt <= ONE_HOUR_MS) return;

  known.isRefreshing = true;
  try {
    const requestContext = { supportedSchemas: getDefaultSupportedSchemas() };
    for (const configuration of await callGetSlotConfigurations({ requestContext })) {
      known.configurations.set(slotKeyOf(configuration), configuration);
    }
    known.refreshedAt = performance.now();
  } catch (error) {
    log.warn(`The slot configurations could not be refreshed: ${messageOf(error)}`);
  } finally {
    known.isRefreshing = false;
  }
}

/**
 * Knows who fills which slot, as far as the service has reported it. Nobody waits for the service
 * here.
 */
export const slotConfigurationRegistry = {
  initialize(): void {
    current = knowNothing();
    void refreshSlotConfigurations();
  },

  getSlotConfiguration(slot: Slot): SlotConfiguration | undefined {
    void refreshSlotConfigurations();
    return current.configurations.get(slotKeyOf(slot));
  },
};
