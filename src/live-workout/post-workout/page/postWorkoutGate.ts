/**
 * Whether the summary takes the place of a session's page: from the plan's third phase on.
 *
 * Not built yet: it never does.
 */
export function shouldUsePostWorkoutSummaryPage(): Promise<boolean> {
  return Promise.resolve(false);
}

/** The same for a screen: false until the answer is there. */
export function usePostWorkoutSummaryPage(): boolean {
  return false;
}
