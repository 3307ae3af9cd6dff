/** Questions that navigation can't answer itself. Code above it provides the answers. */
export interface RoutingAnswers {
  /** Whether onboarding was finished or skipped. */
  hasUserCompletedOobe: () => Promise<boolean>;
  /** Whether nobody is signed in now, but somebody was on this phone. */
  shouldNavigateToLoggedOutPage: () => Promise<boolean>;
  /** Starts onboarding. It enters "TopLevelOobe" with `navigateTopLevel`. */
  startFullOnboarding: () => void | Promise<unknown>;
}

let answers: RoutingAnswers | undefined;

/** Sets the answers at the start, before the first route is chosen or a link is opened. */
export function installRoutingAnswers(installed: RoutingAnswers): void {
  answers = installed;
}

export function getRoutingAnswers(): RoutingAnswers {
  if (!answers) throw new Error('routing answers are not installed yet.');
  return answers;
}
