import { ONE_SECOND_MS } from '#platform/utilities';
import type { Core, CustomMetadataNames } from '#presentation/schema';

import { isSameSlot, listSlots, type PageSlotMappings, type Slot } from '../Slot';
import { reportProviderOutcome } from './reportOutcomes';
import { runWithinLimit } from './runWithinLimit';

/** The time limit for providers. It's short, as even cached widgets wait for them. */
const TIME_LIMIT_MS = 2 * ONE_SECOND_MS;

/** Adds a record to every request for certain slots. */
export interface CustomMetadataProvider {
  id: CustomMetadataNames;
  pageSlotMappings: PageSlotMappings;
  /**
   * Returns the record. It has two seconds. If it fails or takes longer, the request is sent
   * without it.
   */
  getMetadata(): Promise<Core.CustomMetadata>;
}

export interface SlotCustomMetadata extends Slot {
  metadataList: readonly Core.CustomMetadata[];
}

let providers: readonly CustomMetadataProvider[] = [];

function serves(provider: CustomMetadataProvider, slot: Slot): boolean {
  return listSlots(provider.pageSlotMappings).some((served) => isSameSlot(served, slot));
}

async function run(provider: CustomMetadataProvider) {
  const outcome = await runWithinLimit(() => provider.getMetadata(), TIME_LIMIT_MS);
  reportProviderOutcome(provider.id, outcome);
  return { provider, records: outcome.kind === 'success' ? [outcome.value] : [] };
}

export const customMetadataProviderRegistry = {
  initialize(all: readonly CustomMetadataProvider[]): void {
    providers = all;
  },

  /** Returns the records for each slot. A provider runs once, even if it serves several slots. */
  async getProvidersForSlot(mappings: PageSlotMappings): Promise<SlotCustomMetadata[]> {
    const slots = listSlots(mappings);
    const needed = providers.filter((provider) => slots.some((slot) => serves(provider, slot)));
    const results = await Promise.all(needed.map(run));

    return slots.map((slot) => ({
      ...slot,
      metadataList: results.flatMap(({ provider, records }) =>
        serves(provider, slot) ? records : [],
      ),
    }));
  },
};
