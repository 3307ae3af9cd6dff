/** The names of the workflows. They are also the keys of their routes in the onboarding stack. */
export const WorkflowName = {
  phoneModelWarning: 'OnboardingPhoneModelWarningWorkflow',
  deviceSelection: 'OnboardingDeviceSelectionWorkflow',
  pairing: 'OnboardingPairingWorkflow',
  ota: 'OnboardingOtaWorkflow',
  putOnBand: 'OnboardingPutOnBandWorkflow',
  education: 'OnboardingEducationWorkflow',
  permissionRequest: 'OnboardingPermissionRequestWorkflow',
  finishSetup: 'OnboardingFinishSetupWorkflow',

  // These workflows come from other domains.
  pinSetup: 'PinSetupWorkflow',
  bedside: 'NocturoOobeWorkflow',
  wellnessObjectives: 'WobQuestOobeWorkflow',
} as const;

export type WorkflowName = (typeof WorkflowName)[keyof typeof WorkflowName];

declare module '#core/navigation' {
  interface PageParams extends Record<WorkflowName, undefined> {}
}
