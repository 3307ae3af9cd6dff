import { BehaviorSubject, filter, firstValueFrom } from 'rxjs';

import {
  createCustomError,
  createLogger,
  createRivuzeFiniteStateMachine,
  useBehaviorSubject,
} from '#platform/utilities';

import { forgetLegacyTree, uncoverLegacyTree } from '../trees/trees';
import { appExperienceTransitions, type AppExperience } from './AppExperience';

export const AppExperienceError = createCustomError('AppExperienceError');

const SPLASH = 'TopLevelSplashscreen';

const log = createLogger('AppExperience');

function createMachine() {
  return createRivuzeFiniteStateMachine<AppExperience, string>({
    initialState: SPLASH,
    transitions: appExperienceTransitions,
  });
}

let machine = createMachine();
const experience = new BehaviorSubject<AppExperience>(SPLASH);
const entryCount = new BehaviorSubject(0);

function showMachineState(): void {
  const next = machine.currentState();
  // The tree is forgotten first, as pages that hold work can only be closed without it.
  forgetLegacyTree({ expectsAnother: next !== SPLASH });
  uncoverLegacyTree();
  entryCount.next(entryCount.getValue() + 1);
  experience.next(next);
}

export function getCurrentAppExperience(): AppExperience {
  return experience.getValue();
}

/**
 * Changes the experience. Throws an `AppExperienceError` if the machine doesn't allow it, and then
 * nothing changes.
 */
export function setAppExperience(next: string): void {
  const transition = `from ${getCurrentAppExperience()} to ${next}`;
  log.debug(`Attempting to transition ${transition}`);
  try {
    machine.makeTransition(next);
  } catch (error) {
    const message = `Transition ${transition} is not allowed. You may need to use 'navigate' instead.`;
    log.error(message);
    throw new AppExperienceError(message, error);
  }
  showMachineState();
}

export function resetAppExperienceStateMachine(): void {
  machine = createMachine();
  showMachineState();
}

/** The present experience. The screen is redrawn when it changes. */
export function useAppExperience(): AppExperience {
  return useBehaviorSubject(experience)[0];
}

export function useExperienceEntryCount(): number {
  return useBehaviorSubject(entryCount)[0];
}

export async function waitUntilPastSplash(): Promise<void> {
  await firstValueFrom(experience.pipe(filter((current) => current !== SPLASH)));
}
