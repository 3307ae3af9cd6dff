// The pipeline's seam: where it takes a band's batches from, and where it gives them for upload.
// These batches hold no records, and their upload reaches no service.

import { simulatedState } from '#simulator/state';

import { network } from '../../modules/network';
import type { BandIdentity } from '../models';
import { failure } from '../reachBand';

/** Plain JSON, and small: an unfinished trace keeps its batches over a reload of the preview. */
export interface Batch {
  id: string;
}

export interface Upload {
  identity: BandIdentity;
  traceId: string;
  /** Whose band it was when it was read. */
  accountId: string;
  syncStartMillis: number;
  batches: Batch[];
  /** Makes one call to the service between the steps `upload` and `stored`, and reports it. */
  takeCall: <Answer>(call: () => Answer | Promise<Answer>) => Promise<Answer>;
}

const onBands = simulatedState<Partial<Record<string, Batch[]>>>('band.batches', () => ({}));
const madeCount = simulatedState('band.batches.made', () => 0);

const batchesOn = ({ id }: BandIdentity) => onBands.get()[id] ?? [];
const without = (batches: Batch[], others: Batch[]) =>
  batches.filter(({ id }) => !others.some((other) => other.id === id));

/** What a new sync has to read, the oldest first. `underWay` is what earlier ones still upload. */
export function listBatches(identity: BandIdentity, underWay: Batch[]): Batch[] {
  return without(batchesOn(identity), underWay);
}

/**
 * Settles when all is stored, however often the application is killed meanwhile. It is called
 * again for the same trace after a lost network and after a reload of the preview.
 */
export async function uploadBatches({ batches, takeCall }: Upload): Promise<void> {
  for (const _ of batches) {
    await takeCall(() => {
      if (!network.isOnline()) throw failure('NETWORK_ERROR');
    });
  }
}

/** They are gone from the band. Traces confirm in the order in which they were read. */
export function confirmBatches(identity: BandIdentity, batches: Batch[]): void {
  onBands.update((all) => ({ ...all, [identity.id]: without(batchesOn(identity), batches) }));
}

export function createBatchControls(identity: BandIdentity) {
  return {
    /** How many batches the band holds that no sync has confirmed. */
    batchCount: () => listBatches(identity, []).length,

    /** Gives the band so many more batches. */
    addBatches(count: number) {
      const first = madeCount.get();
      const added = Array.from({ length: count }, (_, index) => ({ id: String(first + index) }));
      madeCount.set(first + count);
      onBands.update((all) => ({ ...all, [identity.id]: [...batchesOn(identity), ...added] }));
    },
  };
}
