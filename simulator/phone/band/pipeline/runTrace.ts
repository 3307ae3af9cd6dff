import { simulatedState, subscribeToSimulatedState } from '#simulator/state';

import { network } from '../../modules/network';
import { collectConversations } from '../../voice/sessions';
import { readEar } from '../ear/ear';
import type { BandIdentity } from '../models';
import type { OpenConnection } from '../reachBand';
import { forgetBatches } from '../records/bandMemory';
import { wait } from '../wait';
import { uploadBatches } from './handOver';
import type { SyncStep } from './syncSteps';
import {
  changeTrace,
  findTrace,
  lastUploadedSync,
  listTraces,
  report,
  takeLoggedStep,
  type Trace,
} from './traces';

const READ_MS = 150;
const CONFIRM_MS = 50;
const PROCESS_MS = 500;

/** The traces that this page runs. A new phone starts with none. */
const running = simulatedState('pipeline.running', () => new Set<string>(), { fleeting: true });

export const isRunning = ({ traceId }: Trace) => running.get().has(traceId);

const never = () => new Promise<never>(() => {});

/** What the stages of one trace share. After the trace's end or a reset, they stop. */
function createRun(identity: BandIdentity, trace: Trace) {
  const { traceId } = trace;
  const phone = running.get().add(traceId);
  const isAlive = () => running.get() === phone && findTrace(traceId)?.phase !== 'ended';

  async function step<Result>(name: SyncStep, work: () => Result | Promise<Result>) {
    if (!isAlive()) return never();
    changeTrace(traceId, { step: name });
    const result = await takeLoggedStep(identity, name, traceId, work);
    return running.get() === phone ? result : never();
  }

  /** Looks again at every change of the simulator, until `isDone` or the trace's end. */
  function watch(isDone: () => boolean): void {
    const stop = subscribeToSimulatedState(() => {
      if (!isAlive() || isDone()) stop();
    });
  }

  async function until(isDone: () => boolean): Promise<void> {
    if (isDone()) return;
    await new Promise<void>((resolve) =>
      watch(() => {
        if (isDone()) resolve();
        return isDone();
      }),
    );
  }

  const earlier = uploadingBefore(identity, trace);
  return { identity, trace, earlier, isAlive, step, watch, until };
}

type Run = ReturnType<typeof createRun>;

async function read({ identity, trace, step }: Run, connection: OpenConnection, hasWork: boolean) {
  // Even an empty band has to be asked once.
  for (let left = Math.max(trace.batches.length, 1); left > 0; left -= 1) {
    await step('read', async () => {
      await wait(READ_MS);
      connection.read();
      collectConversations(identity);
    });
    report(trace.traceId, hasWork ? 'InProgress' : 'NoData');
  }
}

/** Hands the batches over until it succeeds, or fails while the network is there. */
async function uploadDespiteOutages(run: Run) {
  const { identity, trace, step, watch, until } = run;
  const { traceId } = trace;
  const status = () => findTrace(traceId)?.latestEvent?.overallStatus;
  let outages = 0;

  function noticeOutage() {
    if (findTrace(traceId)?.phase !== 'uploading') return true;
    if (network.isOnline() || status() === 'Paused') return false;
    outages += 1;
    report(traceId, 'Paused');
    return false;
  }

  const reportProgress = () => network.isOnline() && report(traceId, 'InProgress');

  async function takeCall(call: () => Promise<void>) {
    await step('upload', call);
    await step('stored', reportProgress);
  }

  watch(noticeOutage);
  noticeOutage();
  await awaitEarlierTraces(run);

  for (;;) {
    await until(network.isOnline);
    const outagesBefore = outages;
    reportProgress();
    try {
      if (trace.batches.length > 0) await uploadBatches({ identity, trace, takeCall });
      return;
    } catch (error) {
      if (outages === outagesBefore && network.isOnline()) throw error;
    }
  }
}

/** The band's traces for this person that began earlier and haven't confirmed yet. */
function uploadingBefore(identity: BandIdentity, { traceId, personId }: Trace): Trace[] {
  const traces = listTraces(identity);
  const position = traces.findIndex((one) => one.traceId === traceId);
  return traces
    .slice(0, position)
    .filter((one) => one.phase === 'uploading' && one.personId === personId);
}

/** A sync isn't done while older records of its band are missing. */
async function awaitEarlierTraces({ until, earlier }: Run) {
  const now = () => earlier.map(({ traceId }) => findTrace(traceId));
  await until(() => now().every((one) => one?.phase !== 'uploading'));

  const hasFailed = now().some(
    (one) =>
      one?.latestEvent?.overallStatus === 'Failed' &&
      one.latestEvent.currentStage === 'UploadToCloud',
  );
  if (hasFailed) throw new Error('The upload of an earlier sync has failed.');
}

async function upload(run: Run) {
  const { traceId, batches, syncStartMillis } = run.trace;
  await uploadDespiteOutages(run);

  // The phone keeps the confirmation, so a band that has left meanwhile isn't read twice.
  await run.step('confirm', () => wait(CONFIRM_MS));
  forgetBatches(run.identity, batches);
  lastUploadedSync.set({ syncStartMillis });
  changeTrace(traceId, { phase: 'processing', batches: [] });
}

async function process({ trace: { traceId }, step }: Run) {
  await step('process', () => {
    report(traceId, 'InProgress');
    return wait(PROCESS_MS);
  });
  await step('done', () => {});
  report(traceId, 'Succeeded');
}

/** Runs a trace from its present phase to its end. Reading needs the connection. */
export async function runTrace(
  identity: BandIdentity,
  trace: Trace,
  connection?: OpenConnection,
): Promise<void> {
  const run = createRun(identity, trace);
  try {
    if (connection) {
      const hasWork = trace.batches.length > 0 || run.earlier.length > 0;
      await read(run, connection, hasWork || readEar(identity).heard.length > 0);
      if (!run.isAlive()) return;
      changeTrace(trace.traceId, { phase: 'uploading' });
    }
    if (trace.phase !== 'processing') await upload(run);
    await process(run);
  } catch {
    // A refused first step must not be reported ahead of the request's answer.
    await wait(0);
    if (run.isAlive()) report(trace.traceId, 'Failed');
  }
}
