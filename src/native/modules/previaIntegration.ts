import { nativeModule } from '../nativeModule';

/** Whose logs the testing app attaches to a report. */
export interface PreviaApplicationInformation {
  name: string;
  deviceSerialNumber: string;
  encryptedDeviceType: string;
  deviceTypeLabel: string;
  programName: string;
  uploadTag: string;
  buildVersion: string;
}

/** The maker's testing app, which hosts the feedback forms of the test programmes. */
export interface PreviaIntegrationModule {
  isPreviaInstalled(): Promise<boolean>;
  /** Answers whether the form has opened. Without an account the directed id is empty. */
  launchPreviaFeedbackForm(
    formName: string,
    directedId: string,
    metadata: string[],
    applications: PreviaApplicationInformation[],
  ): Promise<boolean>;
}

export const PreviaIntegration = nativeModule<PreviaIntegrationModule>('PreviaIntegration');
