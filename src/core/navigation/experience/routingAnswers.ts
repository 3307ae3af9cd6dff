/** What navigation has to ask of the rooms above it. */
export interface RoutingAnswers {
  /** Onboarding was finished or skipped. */
  hasUserCompletedOobe: () => Promise<boolean>;
  /** Not signed in now, but before on this phone. */
  shouldNavigateToLoggedOutPage: () => Promise<boolean>;
  /** Enters "TopLevelOobe" through `navigateTopLevel`. */
  startFullOnboarding: () => void | Promise<unknown>;
}

let answers: RoutingAnswers | undefined;

/** Handed in at start, before the first route is chosen or a link is opened. */
export function installRoutingAnswers(installed: RoutingAnswers): void {
  answers = installed;
}

export function getRoutingAnswers(): RoutingAnswers {
  if (!answers) throw new Error('routing answers are not installed yet.');
  return answers;
}
