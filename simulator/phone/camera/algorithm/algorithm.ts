/*
 * Simulates the native side of camera workouts: it activates sets of models, runs one of them at a
 * time on what the camera sees, and keeps ended runs for later questions. An orchestration has to
 * be activated before it's started, and a run can be measured or reported only after a stop that
 * kept its results. Camera scenes go to the running `AlgorithmRun`, whose results leave as events.
 * Starting and stopping also tell the simulated person what to do. All of this lives in one state
 * object, which is replaced at each change and mostly emptied by a kill.
 */
import { decode } from 'js-base64';
import * as v from 'valibot';

import type {
  AiwAlgoOrchestrationEvents,
  AiwAlgoOrchestrationModule,
  AiwBenchmarkModelModule,
  AlgoModelParameters,
  AlgoOrchestratorType,
  AlgoStartParameters,
} from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../../bridge/nativeError';
import { onKill } from '../../bridge/runningApplication';
import { simulateModule } from '../../bridge/simulateModule';
import { entryAt } from '../../modules/files/fileStore';
import { sendItem } from '../../uploads/workoutStorage';
import { watchCamera } from '../camera';
import { awaitPerson, orderPerson } from '../person';
import { type AlgorithmRun, createAlgorithmRun } from './createAlgorithmRun';
import { isKnownExercise } from './formModels';

interface Orchestration {
  type: AlgoOrchestratorType;
  /** The exercises whose form is judged by a model. */
  judged: readonly string[];
  /**
   * Comes from `repEventFreq`, which arrives as text, and is handed to each exercise run.
   */
  madeUpPerMinute: number;
}

interface Algorithm {
  orchestrations: ReadonlyMap<string, Orchestration>;
  running: { orchestrationId: string; run: AlgorithmRun } | null;
  /** Runs that have ended, by session info id. */
  ended: ReadonlyMap<string, { orchestrationId: string; run: AlgorithmRun }>;
  /** The number in the latest id of any kind. */
  lastNumber: number;
}

const algorithm = simulatedState<Algorithm>(
  'phone.algorithm',
  () => ({ orchestrations: new Map(), running: null, ended: new Map(), lastNumber: 0 }),
  { fleeting: true },
);
const benchmark = simulatedState('phone.algorithm.benchmark', () => 9000);

const change = (part: Partial<Algorithm>) => algorithm.update((before) => ({ ...before, ...part }));

/**
 * All kinds share one count: a first activation gets `orchestration-1`, and a stop right after it
 * `session-info-2`.
 */
function nextId(kind: string): string {
  const lastNumber = algorithm.get().lastNumber + 1;
  change({ lastNumber });
  return `${kind}-${lastNumber}`;
}

/**
 * Builds a new map, so that a state someone has already read doesn't change under them. An unknown
 * id leaves an equal copy.
 */
const without = <Value>(all: ReadonlyMap<string, Value>, id: string) =>
  new Map([...all].filter(([one]) => one !== id));

/** Loads a model. It's a JSON text, so half a file can't be read. */
function loadModel(uri: string) {
  const file = entryAt(uri.replace(/^file:\/\//, ''));
  if (!file) throw nativeError('MODEL_MISSING');
  try {
    JSON.parse(decode(file.content ?? ''));
  } catch {
    throw nativeError('MODEL_DAMAGED');
  }
}

const FormUris = v.pipe(v.string(), v.parseJson(), v.record(v.string(), v.string()));

/**
 * Nothing is stored until each needed model has loaded, so a failed activation leaves no
 * orchestration and uses up no number. The models themselves aren't kept, only the names of the
 * exercises that have one.
 */
function activate(type: AlgoOrchestratorType, models: AlgoModelParameters): string {
  const { poseUri = '', repsUri = '', formUris = '{}', repEventFreq = '0' } = models;
  const isExercise = type === 'AIExerciseWithFormError';
  const forms = Object.entries(v.parse(FormUris, formUris)).filter(([, uri]) => uri !== '');
  // Finding a person takes the pose model alone. An exercise also needs the one for repetitions
  // and each form model that was given.
  for (const uri of [poseUri, ...(isExercise ? [repsUri, ...forms.map(([, one]) => one)] : [])]) {
    loadModel(uri);
  }
  const id = nextId('orchestration');
  const { orchestrations } = algorithm.get();
  const judged = forms.map(([name]) => name);
  const orchestration = { type, judged, madeUpPerMinute: Number(repEventFreq) };
  change({ orchestrations: new Map([...orchestrations, [id, orchestration]]) });
  return id;
}

function start(orchestrationId: string, { exerciseName = '' }: AlgoStartParameters) {
  const { orchestrations, running } = algorithm.get();
  const orchestration = orchestrations.get(orchestrationId);
  if (!orchestration) throw nativeError('NOT_ACTIVE');
  // There is one run for the whole phone, so another orchestration's run blocks this start too.
  if (running) throw nativeError('RUNNING');

  const { type, judged, madeUpPerMinute } = orchestration;
  const isExercise = type === 'AIExerciseWithFormError';
  if (isExercise && !isKnownExercise(exerciseName)) throw nativeError('UNKNOWN_EXERCISE');
  // Without an exercise, the run gets null and the person is only asked to step in.
  const exercise =
    isExercise && isKnownExercise(exerciseName)
      ? { name: exerciseName, isJudged: judged.includes(exerciseName), madeUpPerMinute }
      : null;

  // `emit` is declared further down. That works because a start can only come through the module,
  // which is registered by then.
  const run = createAlgorithmRun(exercise, (result) => emit('AiwOrchestratorResult', result));
  change({ running: { orchestrationId, run } });
  orderPerson(exercise ? 'exercise' : 'stepIn');
}

/**
 * The id is given out even if the results are dropped. Asking for such a session later fails with
 * `UNKNOWN_SESSION`.
 */
function stop(orchestrationId: string, keepsResults: boolean): string {
  const { running, ended } = algorithm.get();
  if (running?.orchestrationId !== orchestrationId) throw nativeError('NOT_RUNNING');

  const id = nextId('session-info');
  // The entry keeps its orchestration's id, against which `runOf` checks later questions.
  change({ running: null, ended: keepsResults ? new Map([...ended, [id, running]]) : ended });
  orderPerson('rest');
  return id;
}

function runOf(orchestrationId: string, sessionInfoId: string): AlgorithmRun {
  const found = algorithm.get().ended.get(sessionInfoId);
  // Covers both an unknown session and one that belongs to another orchestration.
  if (found?.orchestrationId !== orchestrationId) throw nativeError('UNKNOWN_SESSION');
  return found.run;
}

async function reportResults(run: AlgorithmRun, parameters: Readonly<Record<string, string>>) {
  const { files = '', isIngestionEnabled, runId } = parameters;
  if (isIngestionEnabled !== 'true') return { objectSize: 0 };

  const sent = files.split(',').map(async (file) => {
    // The parameters are one flat record in which the file's name is the prefix: for a file
    // `metrics`, the bucket is under `metricsBucket`.
    const read = (field: string) => parameters[file + field] ?? '';
    const credentials = {
      accessKeyId: read('AccessKeyId'),
      secretAccessKey: read('SecretAccessKey'),
      sessionToken: read('SessionToken'),
    };
    // Thrown inside the async callback, this fails one file and leaves the others to be sent.
    if (!credentials.accessKeyId) throw nativeError('NO_CREDENTIALS');
    const place = { region: read('Region'), bucket: read('Bucket'), key: read('Key') };
    const body = JSON.stringify({ file, runId, ...run.describe() });
    return sendItem(credentials, place, { type: 'application/json', body });
  });
  // Waits for all files and drops the failed ones. If two of three arrive with sizes 300 and 200,
  // the answer is 500; only if none does is the whole report refused.
  const sizes = (await Promise.allSettled(sent)).flatMap((outcome) =>
    outcome.status === 'fulfilled' ? [outcome.value] : [],
  );
  if (sizes.length === 0) throw nativeError('NOTHING_SENT');
  return { objectSize: sizes.reduce((sum, size) => sum + size, 0) };
}

const { emit } = simulateModule<AiwAlgoOrchestrationModule, AiwAlgoOrchestrationEvents>(
  'AiwAlgoOrchestration',
  {
    activate: async (type, models) => activate(type, models),
    start: async (id, parameters) => start(id, parameters),
    stop: async (id, keepsResults) => stop(id, keepsResults),
    reportResultsV2: async (id, sessionInfoId, parameters) =>
      reportResults(runOf(id, sessionInfoId), parameters),
    getAlgoMetricsSinceStart: async (id, sessionInfoId) => runOf(id, sessionInfoId).measure(),
    async releaseSessionInfo(id, sessionInfoId) {
      // Called for its check alone, so that releasing an unknown session is refused and not passed
      // over.
      runOf(id, sessionInfoId);
      change({ ended: without(algorithm.get().ended, sessionInfoId) });
    },
    async dispose(id) {
      const { orchestrations, running } = algorithm.get();
      if (!orchestrations.has(id)) throw nativeError('NOT_ACTIVE');
      // The run ends without keeping its results. `stop` doesn't touch the orchestrations, so the
      // map read above is still current. Sessions that ended earlier stay held until they are
      // released.
      if (running?.orchestrationId === id) stop(id, false);
      change({ orchestrations: without(orchestrations, id) });
    },
    async initDebugRenderer(id) {
      if (!algorithm.get().orchestrations.has(id)) throw nativeError('NOT_ACTIVE');
    },
  },
  {
    promises: {
      AiwOrchestratorResult: {
        type: true,
        data: { isPersonDetected: true, isRepDetected: true, formErrors: true },
      },
    },
  },
);

simulateModule<AiwBenchmarkModelModule>('AiwBenchmarkModel', {
  async setAlgoProcessor() {},
  async benchmarkModel(uri) {
    // The time is a set one, but a missing or damaged model still has to reject.
    loadModel(uri);
    return benchmark.get();
  },
});

watchCamera((scene, now, isFirst) => {
  const { running } = algorithm.get();
  if (!running) return;
  // The person comes back even if the camera was off meanwhile.
  awaitPerson();
  running.run.see(scene, now, isFirst);
});

onKill(() => {
  // The person is sent to rest only if a run was going, which has to be read before the state is
  // cleared.
  if (algorithm.get().running) orderPerson('rest');
  // `lastNumber` is left alone, so an id from before the kill isn't given out again.
  change({ orchestrations: new Map(), running: null, ended: new Map() });
});

/** The models of camera workouts. */
export const algorithmControls = {
  /** The running exercise with its repetitions. Null while no person is being looked for. */
  running: () => algorithm.get().running?.run.describe() ?? null,
  /** The orchestrations and results that the application hasn't disposed of or released. */
  held: () => {
    const { orchestrations, ended } = algorithm.get();
    return { orchestrations: orchestrations.size, sessions: ended.size };
  },
  /** Sets how long the phone's speed test takes. */
  setBenchmark: (ms: number) => benchmark.set(ms),
};
