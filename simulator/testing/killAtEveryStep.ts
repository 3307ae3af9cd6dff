import { simulatedPhone } from '#simulator/phone';
import { readSimulatedState } from '#simulator/state';
import { ANY_STEP, MAX_LISTED_STEPS, type StopMoment } from '#simulator/steps';

import { killApplication } from './launch';

export interface Gap {
  moment: StopMoment;
  step: string;
}

interface Scenario<Run> {
  /** Readies the new phone for one round, and whatever the test notes in it. */
  prepare?: () => void | Promise<void>;
  /** `startApplication`, or a `launch`. Called before the scenario and again after the kill. */
  start: () => Promise<Run>;
  /**
   * Settles when all is done. A kill can't end it, so it should act through what it is given:
   * through `screen` it could go on in the next run.
   */
  run: (started: Run) => Promise<unknown>;
  /** What must hold after the new start, wherever the kill came. */
  check: (restarted: Run, gap: Gap) => void | Promise<void>;
}

const { steps } = simulatedPhone;

/** What no application reads, though it grows with every step. */
const RECORDS = /^(steps|phone\.(log|metrics|analytics))\b/;

function hasChanged(before: ReadonlyMap<string, unknown>): boolean {
  return [...readSimulatedState()].some(([name, value]) => {
    const earlier = before.get(name);
    if (Object.is(value, earlier) || RECORDS.test(name)) return false;
    return JSON.stringify(value) !== JSON.stringify(earlier);
  });
}

async function startOnNewPhone<Run>({ prepare, start }: Scenario<Run>): Promise<Run> {
  killApplication();
  simulatedPhone.reset();
  await prepare?.();
  return start();
}

interface TakenStep {
  step: string;
  /** Whether phone and services are others after it. */
  changesSomething: boolean;
}

async function listStepsOf<Run>(scenario: Scenario<Run>): Promise<TakenStep[]> {
  const started = await startOnNewPhone(scenario);
  const taken: TakenStep[] = [];
  const stopWatching = steps.watch((step) => {
    const before = readSimulatedState();
    // One that is still under way when the scenario ends may yet change something.
    const entry = { step, changesSomething: true };
    taken.push(entry);
    return () => (entry.changesSomething = hasChanged(before));
  });
  try {
    await scenario.run(started);
  } finally {
    stopWatching();
  }

  if (taken.length === 0) throw new Error('The scenario took no step.');
  if (taken.length >= MAX_LISTED_STEPS) throw new Error('The scenario took too many steps.');
  return taken;
}

async function killAndCheck<Run>(scenario: Scenario<Run>, gap: Gap, nth: number) {
  const started = await startOnNewPhone(scenario);
  // By its place and not by its name, which may hold an id that differs in each round.
  const stop = (gap.moment === 'before' ? steps.stopBefore : steps.stopAfter)(ANY_STEP, nth);
  // A step that nobody awaits may still be open when the scenario ends: the kill comes then.
  await Promise.race([stop.reached, scenario.run(started)]);

  killApplication();
  // A step of the phone's own, such as the band's, outlives the application.
  stop.goOn();
  await scenario.check(await scenario.start(), gap);
}

/**
 * Covers every gap of a scenario. It runs once to list its steps. Then, before the first and after
 * each that changes something, it runs on a new phone, is killed there, started again and checked. Any
 * other kill would find what the one before it has found. Answers the steps.
 */
export async function killAtEveryStep<Run>(scenario: Scenario<Run>): Promise<string[]> {
  const taken = await listStepsOf(scenario);

  for (const [index, { step, changesSomething }] of taken.entries()) {
    const moments: StopMoment[] = [];
    if (index === 0) moments.push('before');
    if (changesSomething) moments.push('after');
    for (const moment of moments) {
      try {
        await killAndCheck(scenario, { moment, step }, index + 1);
      } catch (cause) {
        const where = `${moment} step ${index + 1} of ${taken.length}, "${step}"`;
        throw new Error(`Killed ${where}: ${String(cause)}`, { cause });
      }
    }
  }
  return taken.map(({ step }) => step);
}
