/*
 * Serves the application's requests to sync a band and its questions about past syncs. A request
 * checks the connection, settles what older traces of the band still hold, then adds a trace and
 * leaves it running in the background. Traces outlive a reload of the preview but their runs
 * don't, so at the start the unfinished ones are failed or continued.
 */
import type { Accessory, DataPipelineModule, SyncOrchestratorModule } from '#native';

import { onStart } from '../../bridge/runningApplication';
import { simulateModule } from '../../bridge/simulateModule';
import { ALL_BANDS } from '../models';
import { failure, requireBand, requireConnection } from '../reachBand';
import { takeBatches, wearerOf } from '../records/bandMemory';
import { wait } from '../wait';
import { repeatHandOvers } from './handOver';
import { isRunning, runTrace } from './runTrace';
import { addTrace, lastUploadedSync, listTraces, report, takeLoggedStep } from './traces';

const REQUEST_MS = 200;

async function askForSync(accessory: Accessory) {
  const connection = requireConnection(accessory);
  await wait(REQUEST_MS);

  // Read after the wait, because the link or the keys may have gone during those 200 ms.
  const { linkedTo, keys } = connection.read();
  if (linkedTo === null || keys !== 'HasKeys') throw failure('NOT_CONNECTED');
  return connection;
}

async function initiateSync(accessory: Accessory, cause: string) {
  const identity = requireBand(accessory);
  const syncStartMillis = Date.now();
  const connection = await takeLoggedStep(identity, 'request', cause, () => askForSync(accessory));
  // Does no work, but a failure here still rejects the request before a trace exists.
  await takeLoggedStep(identity, 'answer', cause, () => {});

  // The band serves one reader: the new sync takes over from one that is still reading.
  for (const { traceId, phase } of listTraces(identity)) {
    // Has to come before the batches are collected: failing a trace empties its list, so its
    // records are read again instead of counting as under way.
    if (phase === 'reading') report(traceId, 'Failed');
  }

  const underWay = listTraces(identity).flatMap(({ batches }) => batches);
  const personId = wearerOf(identity) ?? null;
  // Without a person there is nothing to read, yet the trace still runs and asks the band once.
  const batches = personId === null ? [] : takeBatches(identity, personId, underWay);
  const trace = addTrace({ bandId: identity.id, personId, cause, syncStartMillis, batches });
  // Not awaited, so the caller has the trace's id while the sync goes on.
  void runTrace(identity, trace, connection);
  repeatHandOvers();
  return trace.traceId;
}

/**
 * Continues traces that a reload of the preview has interrupted. Records that were already read are
 * still uploaded.
 */
function resumeTraces() {
  for (const identity of ALL_BANDS) {
    for (const trace of listTraces(identity)) {
      if (trace.phase === 'ended' || isRunning(trace)) continue;
      // Reading needs the connection of the old page. Uploading and processing go on without one.
      if (trace.phase === 'reading') report(trace.traceId, 'Failed');
      else void runTrace(identity, trace);
    }
  }
}

simulateModule<SyncOrchestratorModule>('SyncOrchestrator', { initiateSync });

simulateModule<DataPipelineModule>(
  'DataPipeline',
  {
    getLatestEvents: async () => listTraces().flatMap(({ latestEvent }) => latestEvent ?? []),
    getLastUploadedSync: async () => lastUploadedSync.get(),
  },
  {
    extras: ['getLatestEvents', 'getLastUploadedSync'],
    promises: {
      DataPipelineEvent: {
        traceId: true,
        eventSequenceNum: true,
        overallStatus: true,
        currentStage: true,
      },
    },
  },
);

onStart(resumeTraces);
