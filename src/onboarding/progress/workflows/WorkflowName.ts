/** A workflow's name is also the key of its route in the onboarding stack. */
export const WorkflowName = {
  phoneModelWarning: 'OnboardingPhoneModelWarningWorkflow',
  deviceSelection: 'OnboardingDeviceSelectionWorkflow',
  pairing: 'OnboardingPairingWorkflow',
  ota: 'OnboardingOtaWorkflow',
  putOnBand: 'OnboardingPutOnBandWorkflow',
  education: 'OnboardingEducationWorkflow',
  permissionRequest: 'OnboardingPermissionRequestWorkflow',
  finishSetup: 'OnboardingFinishSetupWorkflow',

  // Other domains bring these.
  pinSetup: 'PinSetupWorkflow',
  bedside: 'NocturoOobeWorkflow',
  wellnessObjectives: 'WobQuestOobeWorkflow',
} as const;

export type WorkflowName = (typeof WorkflowName)[keyof typeof WorkflowName];

declare module '#core/navigation' {
  interface PageParams extends Record<WorkflowName, undefined> {}
}
