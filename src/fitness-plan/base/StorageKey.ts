/**
 * Where the phone keeps what belongs to the plan. What is about a person is kept with
 * `createPersonRecord`, which nobody else can read; the rest is read with `readStoredJson`.
 */
export const StorageKey = {
  /** The notices that the phone has planned. They are the phone's: whoever signs in cancels them. */
  pfpScheduledNotifications: 'pfp-scheduled-notifications',
  fgsClientOverrides: 'pfp-fgs-client-overrides',
  /** The person's: until when nobody invites them to a body scan. */
  bodyScanDismiss: 'pfp-body-scan-dismiss',
  /** The person's. */
  intakeInProgress: 'pfp-intake-in-progress',
  /** The person's: how far a new plan has come, or null. */
  latestIntakeStep: 'pfp-latest-intake-step',
  /** Which of the recommendation service's stages a tester has chosen. */
  environmentFacingStage: 'pfp-environment-facing-stage',
} as const;
