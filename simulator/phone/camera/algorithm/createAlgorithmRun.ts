/*
 * Turns the simulated scene into what an exercise model would report: person detections,
 * repetitions and form errors. Each picture goes through `see`, which compares the scene's bend
 * count with the one remembered from the picture before and hands new bends to `tellRepetition`.
 * That sends the results and also keeps a list for `describe`, while `measure` derives its rates
 * from the number of pictures seen.
 */
import type { AiwOrchestratorResult, AlgoExerciseName, AlgoMetrics } from '#native';

import type { BodyPointName } from '../body';
import { type Scene, sceneAt } from '../scene';
import { knownErrors } from './formModels';

/** The body points that must be visible for a person to count as in the picture. */
const OUTERMOST: ReadonlySet<BodyPointName> = new Set(['top', 'rightAnkle', 'leftAnkle']);
const LATENCY_MS = 32;

interface Exercise {
  name: AlgoExerciseName;
  isJudged: boolean;
  /** How many false repetitions a minute are reported. */
  madeUpPerMinute: number;
}

export type AlgorithmRun = ReturnType<typeof createAlgorithmRun>;

/** What the models read from the camera's pictures, from one start to its stop. */
export function createAlgorithmRun(
  exercise: Exercise | null,
  send: (result: AiwOrchestratorResult) => void,
) {
  const since = Date.now();
  let looks = 0;
  let lookedAt = since;
  let isPersonDetected: boolean | null = null;
  let { bendsBeganAt, bendsDone } = sceneAt(since);
  let madeUp = 0;
  let repetitions: readonly { at: number; errorSeverities: number[] }[] = [];

  // Fits the severities to the exercise's model: extra ones are dropped and absent ones become 0.
  // For `squat`, which has 5, [0.4] becomes [0.4, 0, 0, 0, 0].
  function judge(severities: readonly number[]): number[] {
    const count = exercise ? knownErrors[exercise.name] : 0;
    return Array.from({ length: count }, (_, index) => severities[index] ?? 0);
  }

  function tellRepetition(severities: readonly number[], at: number) {
    const errorSeverities = judge(severities);
    repetitions = [...repetitions, { at, errorSeverities }];
    send({ type: 'REP_DETECTION', data: { isRepDetected: true } });
    if (!exercise?.isJudged) return;
    send({ type: 'FORM_ERRORS', data: { formErrors: JSON.stringify({ errorSeverities }) } });
  }

  function see(scene: Scene, now: number, isFirst: boolean) {
    looks += 1;
    lookedAt = now;
    const isSeen = scene.points.every(
      ({ name, confidence }) => confidence > 0.5 || !OUTERMOST.has(name),
    );
    if (isSeen !== isPersonDetected) {
      isPersonDetected = isSeen;
      send({ type: 'PERSON_DETECTION', data: { isPersonDetected } });
    }

    const isSameSet = scene.bendsBeganAt === bendsBeganAt;
    // A different start time means a new set, counted from 0. Going from 3 to 5 in the same set
    // gives 2 new bends; a new set already at 1 gives 1.
    const isNew = scene.bendsDone - (isSameSet ? bendsDone : 0);
    // The baseline moves on even when nothing is told, so bends made out of the picture aren't
    // reported later.
    ({ bendsBeganAt, bendsDone } = scene);
    if (exercise) makeUp(exercise, now);
    // Repetitions from before the camera was closed don't count afterwards.
    if (exercise && isSeen && !isFirst) {
      for (let left = isNew; left > 0; left -= 1) tellRepetition(scene.severities, now);
    }
  }

  function makeUp({ madeUpPerMinute }: Exercise, now: number) {
    // Counts from the start of the run, so rounding loses nothing: at 4 a minute, 30 seconds make
    // 2 due.
    const due = Math.floor(((now - since) / 60_000) * madeUpPerMinute);
    for (; madeUp < due; madeUp += 1) tellRepetition([], now);
  }

  function measure(): AlgoMetrics {
    // At least 1 ms, so a run without pictures has a rate of 0 instead of dividing by zero.
    const seconds = Math.max(1, lookedAt - since) / 1000;
    const attempts = { invocationAttempts: looks, passThroughRate: 1, successRate: looks ? 1 : 0 };
    const rate = looks / seconds;
    return {
      orchestratorMetrics: {
        ...attempts,
        avgLatencyMs: LATENCY_MS + 4,
        avgFrameProcessTime: LATENCY_MS,
        timeOverhead: 4,
      },
      calculatorMetrics: {
        ...attempts,
        avgLatencyMs: LATENCY_MS,
        maxLatencyMs: LATENCY_MS + 9,
        minLatencyMs: LATENCY_MS - 7,
        latencySTD: 3,
        avgFrameRate: rate,
        minFrameRate: rate,
        maxFrameRate: rate,
        frameRateSTD: 0,
      },
    };
  }

  return {
    see,
    measure,
    describe: () => ({ exercise: exercise?.name ?? null, isPersonDetected, repetitions }),
  };
}
