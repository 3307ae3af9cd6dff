import { nativeModule } from '../nativeModule';

/** Identifies the application and the device whose logs the testing app attaches to a report. */
export interface PreviaApplicationInformation {
  name: string;
  deviceSerialNumber: string;
  encryptedDeviceType: string;
  deviceTypeLabel: string;
  programName: string;
  uploadTag: string;
  buildVersion: string;
}

/** The manufacturer's testing app, which contains the feedback forms of the test programs. */
export interface PreviaIntegrationModule {
  isPreviaInstalled(): Promise<boolean>;
  /**
   * Opens the form, and returns whether that has worked. Without an account, the directed id is
   * empty.
   */
  launchPreviaFeedbackForm(
    formName: string,
    directedId: string,
    metadata: string[],
    applications: PreviaApplicationInformation[],
  ): Promise<boolean>;
}

export const PreviaIntegration = nativeModule<PreviaIntegrationModule>('PreviaIntegration');
