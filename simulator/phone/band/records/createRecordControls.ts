import { EPOCH_MS, epochsBetween, nightWithDevice, splitIntoEpochs } from '#simulator/people';

import type { BandIdentity } from '../models';
import {
  addRecordings,
  countBatches,
  cutIntoBatches,
  localTime,
  memoryOf,
  wearerOf,
} from './bandMemory';

function lastNightOf(personId: string) {
  const today = localTime(Date.now());
  return nightWithDevice(personId, today) ?? nightWithDevice(personId, today.minus({ days: 1 }));
}

export function createRecordControls(identity: BandIdentity) {
  return {
    /** How many batches the band holds that no sync has confirmed. */
    batchCount: () => countBatches(identity),

    /**
     * Records that much activity up to now, on top of the wearer's day: a batch for each half hour.
     */
    record({ minutes = 30, steps = 600, heartRate = 80 } = {}) {
      if (!(minutes > 0 && steps >= 0 && heartRate > 0)) {
        throw new RangeError('A band records some minutes, with a pulse.');
      }
      // Each record has its own odd milliseconds. Otherwise, the service would take it for a
      // repeat.
      const now = Date.now();
      const end = now - (now % 1000) - 1 - (memoryOf(identity).batchesMade % 999);
      const start = end - Math.round(minutes * 60) * 1000;
      const epochs = splitIntoEpochs({ start, end, steps }).map((one) => ({ ...one, heartRate }));
      addRecordings(identity, cutIntoBatches(start, epochs));
    },

    /** Records the wearer's last night, as it is in the service's history. */
    recordNight() {
      const wearer = wearerOf(identity);
      const night = wearer && lastNightOf(wearer);
      if (!night) return;

      // The epoch after the night includes the waking.
      const end = Math.min(night.end + 2 * EPOCH_MS, Date.now());
      const epochs = epochsBetween(wearer, localTime(night.start), end);
      const withoutSteps = epochs.map((epoch) => ({ ...epoch, steps: 0 }));
      addRecordings(identity, cutIntoBatches(epochs[0]?.start ?? end, withoutSteps));
    },

    /** Adds a batch with any text, even a broken one. */
    recordRaw: (fitnessData: string) =>
      addRecordings(identity, [{ start: Date.now(), fitnessData }]),
  };
}
