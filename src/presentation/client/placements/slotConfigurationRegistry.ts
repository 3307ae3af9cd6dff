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

// Replaced as a whole, so that an answer from before an `initialize` is lost with the old one.
let current = knowNothing();

/** Asks at most once an hour, and once at a time. A failure leaves what is known as it is. */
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

/** Who fills which slot, as far as the service has said. Nobody ever waits for it to say more. */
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
