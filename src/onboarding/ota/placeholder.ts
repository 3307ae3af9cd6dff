// Until the firmware manager is built, no band has anything to update.

export const oobeOtaManager = { reset(): void {} };

export async function setOptionalOtaAccepted(_isAccepted: boolean): Promise<void> {}

export async function shouldShowOtaCheckPage(_onStarted?: () => void): Promise<boolean> {
  return false;
}
