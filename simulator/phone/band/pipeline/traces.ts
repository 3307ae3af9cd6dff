// What the phone remembers of its syncs, and how it tells the application of them.

import type { DataPipelineEvent, DataPipelineEvents, UploadedDeviceSync } from '#native';
import { unpromised } from '#simulator/promises';
import { simulatedState } from '#simulator/state';
import { takeStep } from '#simulator/steps';

import { sendEvent } from '../../bridge/simulateModule';
import { pipelineDiagnostics } from '../../modules/dataPipelineDiagnostics';
import type { BandIdentity } from '../models';
import { nameStep } from '../runBands';
import type { SyncStep } from './syncSteps';

const ENDED_TRACES_KEPT = 10;

/** One sync's way from the band to the cloud and back. */
export interface Trace {
  traceId: string;
  bandId: string;
  /**
   * The person whose records are read. Null on an account without persons, for which nothing is
   * read.
   */
  personId: string | null;
  cause: string;
  syncStartMillis: number;
  phase: 'reading' | 'uploading' | 'processing' | 'ended';
  /** The step that is running, or that ran last. */
  step: SyncStep;
  /**
   * The numbers of the trace's batches. Empty once they are confirmed, or left to the next sync.
   */
  batches: number[];
  latestEvent: DataPipelineEvent | null;
}

const traces = simulatedState<Trace[]>('pipeline.traces', () => []);
const traceCount = simulatedState('pipeline.traceCount', () => 0);
export const lastUploadedSync = simulatedState<UploadedDeviceSync | null>(
  'pipeline.lastUploadedSync',
  () => null,
);

/** All traces or those of one band, the oldest first. */
export function listTraces(identity?: BandIdentity): Trace[] {
  return traces.get().filter(({ bandId }) => !identity || bandId === identity.id);
}

export const findTrace = (id: string) => traces.get().find(({ traceId }) => traceId === id);

export function addTrace(trace: Omit<Trace, 'traceId' | 'phase' | 'step' | 'latestEvent'>): Trace {
  traceCount.update((count) => count + 1);
  const traceId = `trace-${trace.syncStartMillis}-${traceCount.get()}`;
  const added: Trace = { ...trace, traceId, phase: 'reading', step: 'answer', latestEvent: null };

  const ended = traces.get().filter(({ phase }) => phase === 'ended');
  const forgotten = ended.slice(0, -ENDED_TRACES_KEPT);
  traces.update((all) => [...all.filter((one) => !forgotten.includes(one)), added]);
  return added;
}

export function changeTrace(id: string, change: Partial<Trace>): void {
  traces.update((all) => all.map((one) => (one.traceId === id ? { ...one, ...change } : one)));
}

type TraceStatus = 'InProgress' | 'Succeeded' | 'NoData' | 'Failed' | 'Paused';

const PROMISED_WORDS = new Set(['NoData', 'Failed', 'Paused', 'UploadToCloud', 'DownChannel']);

/** Changes words that aren't agreed on, since other phones may have their own. */
const inItsWords = (word: string) =>
  unpromised.get() === 'sent' || PROMISED_WORDS.has(word) ? word : `My${word}`;

const STAGES = {
  reading: 'ReadAccessory',
  uploading: 'UploadToCloud',
  processing: 'DownChannel',
} as const;

/** Sends the trace's next event for its present stage. An ended trace sends none. */
export function report(traceId: string, overallStatus: TraceStatus): void {
  const trace = findTrace(traceId);
  if (!trace || trace.phase === 'ended') return;

  const latestEvent: DataPipelineEvents['DataPipelineEvent'] = {
    traceId,
    eventSequenceNum: (trace.latestEvent?.eventSequenceNum ?? 0) + 1,
    overallStatus: inItsWords(overallStatus),
    currentStage: inItsWords(STAGES[trace.phase]),
    syncStartMillis: trace.syncStartMillis,
  };
  const goesOn = overallStatus === 'InProgress' || overallStatus === 'Paused';
  changeTrace(traceId, goesOn ? { latestEvent } : { latestEvent, phase: 'ended', batches: [] });
  sendEvent('DataPipeline', 'DataPipelineEvent', latestEvent);
}

/** A step of the band that is also noted in the event log, under `subject`. */
export async function takeLoggedStep<Result>(
  identity: BandIdentity,
  step: SyncStep,
  subject: string,
  work: () => Result | Promise<Result>,
): Promise<Result> {
  const began = Date.now();
  const log = (outcome: string, ...details: string[]) =>
    pipelineDiagnostics.log([
      {
        eventType: 'DataPipelineStep',
        result: `${outcome}.${step}`,
        durationMs: Date.now() - began,
        metadata: {},
        epochTime: Date.now(),
        messages: [subject, ...details],
      },
    ]);

  try {
    const result = await takeStep(nameStep(identity, step), work);
    log('success');
    return result;
  } catch (error) {
    log('failure', String(error));
    throw error;
  }
}
