/**
 * Where the phone keeps what belongs to the plan. What is about a person is kept with
 * `createPersonRecord`, which nobody else can read; the rest is read with `readStoredJson`.
 */
export const StorageKey = {
  /**
   * The notices that the phone has planned. They belong to the phone: whoever signs in cancels
   * them.
   */
  pfpScheduledNotifications: 'pfp-scheduled-notifications',
  fgsClientOverrides: 'pfp-fgs-client-overrides',
  /** Until when nobody invites the person to a body scan. Belongs to the person. */
  bodyScanDismiss: 'pfp-body-scan-dismiss',
  /** Whether the person has begun an intake. Belongs to the person. */
  intakeInProgress: 'pfp-intake-in-progress',
  /** How far a new plan's intake has come, or null. Belongs to the person. */
  latestIntakeStep: 'pfp-latest-intake-step',
  /** Which of the recommendation service's stages a tester has chosen. */
  environmentFacingStage: 'pfp-environment-facing-stage',
} as const;
