// Where the pipeline meets the application's uploader.

import type { BandDataUploadEvents, BandDataUploadModule } from '#native';
import { simulatedState, subscribeToSimulatedState } from '#simulator/state';

import { keepAwake } from '../../applicationTimers';
import { simulateModule } from '../../bridge/simulateModule';
import { network } from '../../modules/network';
import type { BandIdentity } from '../models';
import { failure } from '../reachBand';
import { readBatches } from '../records/bandMemory';
import { readBand } from '../runBands';
import { listTraces, type Trace } from './traces';

interface Upload {
  identity: BandIdentity;
  trace: Trace;
  /** Makes one call to the service between the steps `upload` and `stored`, and reports it. */
  takeCall: (call: () => Promise<void>) => Promise<void>;
}

interface HandOver extends Upload {
  /** Ends the uploading. With an error, the trace fails or pauses. */
  end(error?: unknown): void;
  /** Ends the present call, and settles when its steps are taken. */
  endCall?: (isStored: boolean) => Promise<void>;
}

/**
 * Traces that were handed to the uploader. After a reload of the preview, the pipeline hands them
 * over again.
 */
const handOvers = simulatedState('pipeline.handOvers', () => new Map<string, HandOver>(), {
  fleeting: true,
});

/** Fails the step `upload` but not the trace, because the uploader decides what follows. */
const NOT_STORED = new Error('The service has not stored the call.');

/** Settles when the uploader may send, or when the step has failed. */
function beginCall(handOver: HandOver): Promise<void> {
  return new Promise((letGo) => {
    const call = () =>
      new Promise<void>((resolve, reject) => {
        handOver.endCall = (isStored) => {
          if (isStored) resolve();
          else reject(NOT_STORED);
          return steps;
        };
        letGo();
      });

    const steps: Promise<void> = handOver
      .takeCall(call)
      .catch((error: unknown) => (error === NOT_STORED ? undefined : handOver.end(error)))
      .finally(letGo);
  });
}

function endUpload(traceId: string, error?: Error): boolean {
  const handOver = handOvers.get().get(traceId);
  handOver?.end(error);
  return handOver !== undefined;
}

const { emit } = simulateModule<BandDataUploadModule, BandDataUploadEvents>('BandDataUpload', {
  getUnfinishedUploads: async () =>
    listTraces().flatMap(({ phase, traceId, personId }) =>
      phase === 'uploading' && personId !== null ? { traceId, personId } : [],
    ),

  async getUpload(traceId) {
    const handOver = handOvers.get().get(traceId);
    if (!handOver) return null;

    const { identity, trace } = handOver;
    return {
      deviceIdentifier: identity.serialNumber,
      firmwareVersion: String(readBand(identity).firmware),
      batches: readBatches(identity, trace.batches),
    };
  },

  async beginCall(traceId) {
    const handOver = handOvers.get().get(traceId);
    if (handOver) await beginCall(handOver);
    return handOvers.get().has(traceId);
  },
  endCall: async (traceId, isStored) => handOvers.get().get(traceId)?.endCall?.(isStored),

  confirmUpload: async (traceId) => endUpload(traceId),
  failUpload: async (traceId) => endUpload(traceId, new Error('The uploader has given up.')),
});

/** Repeats all handovers, for an uploader that has missed one or has stopped. */
export function repeatHandOvers(): void {
  for (const traceId of handOvers.get().keys()) emit('UploadHandedOver', { traceId });
}

/**
 * Hands batches to the uploader. Settles when it confirms, however often the application is killed
 * meanwhile. Rejects when it gives up, when a step fails, and when the network goes.
 */
export function uploadBatches(upload: Upload): Promise<void> {
  const { traceId } = upload.trace;
  const open = handOvers.get();

  return new Promise((resolve, reject) => {
    const handOver: HandOver = {
      ...upload,
      end(error) {
        if (open.get(traceId) !== handOver) return;
        open.delete(traceId);
        stopWatching();
        letSleep();
        if (error) reject(error);
        else resolve();
      },
    };
    const letSleep = keepAwake();
    const stopWatching = subscribeToSimulatedState(() => {
      const isNewPhone = handOvers.get() !== open;
      if (isNewPhone) {
        stopWatching();
        letSleep();
      } else if (!network.isOnline()) handOver.end(failure('NETWORK_ERROR'));
    });

    open.set(traceId, handOver);
    emit('UploadHandedOver', { traceId });
  });
}
