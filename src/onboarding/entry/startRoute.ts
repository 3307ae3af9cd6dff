import { navigate } from '#core/navigation';

declare module '#core/navigation' {
  interface PageParams {
    Start: undefined;
  }
}

let resetShownStack: (() => void) | undefined;

/** For the onboarding page: hands in how its stack returns to the start, until the answer is called. */
export function keepOnboardingStack(resetToStart: () => void): () => void {
  resetShownStack = resetToStart;
  return () => {
    if (resetShownStack === resetToStart) resetShownStack = undefined;
  };
}

export function isOnboardingShown(): boolean {
  return resetShownStack !== undefined;
}

/**
 * Has onboarding find its place anew, from the progress that is stored. Inside onboarding the name
 * alone won't do: some workflows call their own first page "Start" too.
 */
export function navigateToOobeStart(): void {
  if (resetShownStack) resetShownStack();
  else navigate('Start');
}
