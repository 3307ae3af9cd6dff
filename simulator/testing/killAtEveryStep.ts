import { simulatedPhone } from '#simulator/phone';
import { readSimulatedState } from '#simulator/state';
import { ANY_STEP, MAX_LISTED_STEPS, type StopMoment } from '#simulator/steps';

import { killApplication } from './launch';

export interface Gap {
  moment: StopMoment;
  step: string;
}

interface Scenario<Run> {
  /** Prepares the new phone for one round, and whatever the test records in it. */
  prepare?: () => void | Promise<void>;
  /**
   * Starts the application, with `startApplication` or a `launch`. Called before the scenario and
   * again after the kill.
   */
  start: () => Promise<Run>;
  /**
   * The scenario's actions. Settles when all are done. A kill can't end this function, so it should
   * use its argument: through `screen` it could go on in the next run.
   */
  run: (started: Run) => Promise<unknown>;
  /** Checks what must hold after the new start, wherever the kill came. */
  check: (restarted: Run, gap: Gap) => void | Promise<void>;
}

const { steps } = simulatedPhone;

/** State that grows with every step, but that no application reads. */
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
  /** Whether the step changes the phone or its services. */
  changesSomething: boolean;
}

async function listStepsOf<Run>(scenario: Scenario<Run>): Promise<TakenStep[]> {
  const started = await startOnNewPhone(scenario);
  const taken: TakenStep[] = [];
  const stopWatching = steps.watch((step) => {
    const before = readSimulatedState();
    // A step that is still under way when the scenario ends may yet change something.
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
  // Steps are found by their place, because their names may include ids that differ in each round.
  const stop = (gap.moment === 'before' ? steps.stopBefore : steps.stopAfter)(ANY_STEP, nth);
  // A step that nobody awaits may still be open when the scenario ends: the kill comes then.
  await Promise.race([stop.reached, scenario.run(started)]);

  killApplication();
  // Steps of the phone itself, such as the band's, outlive the application.
  stop.goOn();
  await scenario.check(await scenario.start(), gap);
}

/**
 * Kills a scenario in every gap between its steps. It runs once to list them. Then, before the
 * first and after each that changes something, it runs on a new phone, is killed there, started
 * again and checked. Any other kill would find the same state as the one before it. Answers the
 * steps.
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
