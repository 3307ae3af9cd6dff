import { EPOCH_MS, epochsBetween, nightEndingOn, splitIntoEpochs } from '#simulator/people';

import type { BandIdentity } from '../models';
import {
  addRecordings,
  countBatches,
  cutIntoBatches,
  localTime,
  memoryOf,
  wearerOf,
} from './bandMemory';

/** Lends her night to those without a history. */
const SOUND_SLEEPER = 'person-maya';

function lastNightOf(personId: string) {
  const today = localTime(Date.now());
  const night = nightEndingOn(personId, today) ?? nightEndingOn(personId, today.minus({ days: 1 }));
  return night && { ...night, personId };
}

export function createRecordControls(identity: BandIdentity) {
  return {
    /** How many batches the band holds that no sync has confirmed. */
    batchCount: () => countBatches(identity),

    /** So much activity up to now, on top of the wearer's day: a batch for each half hour. */
    record({ minutes = 30, steps = 600, heartRate = 80 } = {}) {
      if (!(minutes > 0 && steps >= 0 && heartRate > 0)) {
        throw new RangeError('A band records some minutes, with a pulse.');
      }
      // Each has its own odd milliseconds, or the service would take its records for repeats.
      const now = Date.now();
      const end = now - (now % 1000) - 1 - (memoryOf(identity).batchesMade % 999);
      const start = end - Math.round(minutes * 60) * 1000;
      const epochs = splitIntoEpochs({ start, end, steps }).map((one) => ({ ...one, heartRate }));
      addRecordings(identity, cutIntoBatches(start, epochs));
    },

    /** The wearer's last night, as the service's history has it. */
    recordNight() {
      const night = lastNightOf(wearerOf(identity) ?? SOUND_SLEEPER) ?? lastNightOf(SOUND_SLEEPER);
      if (!night) return;

      // The epoch after it has the waking.
      const end = Math.min(night.end + 2 * EPOCH_MS, Date.now());
      const epochs = epochsBetween(night.personId, localTime(night.start), end);
      const withoutSteps = epochs.map((epoch) => ({ ...epoch, steps: 0 }));
      addRecordings(identity, cutIntoBatches(epochs[0]?.start ?? end, withoutSteps));
    },

    /** One batch of any text, also a broken one. */
    recordRaw: (fitnessData: string) =>
      addRecordings(identity, [{ start: Date.now(), fitnessData }]),
  };
}
