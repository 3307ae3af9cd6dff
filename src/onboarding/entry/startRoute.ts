import { navigate } from '#core/navigation';

declare module '#core/navigation' {
  interface PageParams {
    Start: undefined;
  }
}

let resetShownStack: (() => void) | undefined;

/**
 * Sets the function that returns the open onboarding page to its start, until the returned function
 * is called.
 */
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
 * Lets onboarding find its place again from the stored progress. This doesn't navigate by name, as
 * some workflows inside onboarding also have a page called "Start".
 */
export function navigateToOobeStart(): void {
  if (resetShownStack) resetShownStack();
  else navigate('Start');
}
