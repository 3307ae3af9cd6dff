// Until the firmware manager is built, every band sees the firmware page.

export const oobeOtaManager = { reset(): void {} };

export async function setOptionalOtaAccepted(_isAccepted: boolean): Promise<void> {}

export async function shouldShowOtaCheckPage(_onStarted?: () => void): Promise<boolean> {
  return true;
}
