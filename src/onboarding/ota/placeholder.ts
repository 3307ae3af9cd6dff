// Until the firmware manager is built, every band sees the firmware page.

export const oobeOtaManager = { reset(): void {} };

export async function setOptionalOtaAccepted(_isAccepted: boolean): Promise<void> {}

export async function shouldShowOtaCheckPage(_onStarted?: () => void): Promise<boolean> {
  return true;
}

export async function startOtaIfNotYetStarted(_onStarted?: () => void): Promise<void> {}

export function reportOptionalOTAMetricsAtOOBEEnd(): void {}

/** True while an update is under way: the band may be written to, or rebooting. */
export function isOtaRunning(): boolean {
  return false;
}

/** Resolves once no update is under way, at once if none is. It never rejects, and always ends. */
export async function waitForRunningOta(): Promise<void> {}
